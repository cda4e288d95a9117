using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Several units that say something as soon as the scene begins.</summary>
internal sealed class TemplateEmptySceneTestScriptTest1 : BaseTestSceneScript
{
    [NameOf("text")] private const string Words = "OBJECTIVE_OUTPOST_PASS";

    public UnitDialog[] dialogs = [];

    /// <summary>The speakers. Each has a line.</summary>
    public SceneObject[] speakers = [];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var (dialog, speaker) in dialogs.Zip(speakers))
        {
            dialog.SetTarget(speaker.Transform);
            dialog.SetText(Localization.GetLocalizedString(Words));
            dialog.Show();
        }
    }
}
