using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Some say something as soon as the scene begins.</summary>
internal sealed class TemplateEmptySceneTestScriptTest1 : BaseTestSceneScript
{
    [NameOf("text")] private const string Words = "OBJECTIVE_OUTPOST_PASS";

    public UnitDialog[] dialogs = [];

    /// <summary>One for each of them.</summary>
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
