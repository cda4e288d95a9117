using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>A message that appears after two seconds, and then as often as requested.</summary>
internal sealed class BugMessageDialogSceneController : Component
{
    public Template messageDialogTemplate = null!;

    protected override void OnStart()
    {
        Work.Call(this, 2, Show);
        TrialKeys.Of(this).Released(Key.Alpha1, "the message once more", Show);
    }

    private void Show() => MessageDialogFactory.ShowBetterSavegameMessage(messageDialogTemplate, confirmed: null);
}
