using Quellmarch.Engine.Interface;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Opens an explanation whose texts are typed. The game isn't paused, because the typing would wait.</summary>
internal sealed class TextWriteAnimationTestSceneScript : Component
{
    public PauseTutorialNotificationScript notificationViewScript = null!;

    protected override void OnStart()
    {
        notificationViewScript.closeButton.Clicked.Add(Close);
        notificationViewScript.Get<EscapeTaker>()!.Taken.Add(Close);
        Close();
        TrialKeys.Of(this).Pressed(Key.Alpha1, "the explanation", () =>
        {
            Close(); // so that its texts start over
            notificationViewScript.Object.SetActive(true);
            notificationViewScript.animator.Play("Show", 0);
        });
    }

    private void Close() => notificationViewScript.Object.SetActive(false);
}
