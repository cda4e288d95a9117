using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Blinks over the refinery that must not fall when it is attacked.</summary>
public sealed class MainRefineryAlertScript : Component, AlertObserver
{
    private const float FadeTime = 0.4f; // seconds

    public SceneObject container = null!;
    public List<Sprite> sprites = [];
    [NameOf("sound")] public string alertSoundName = "";

    private AudioHandlerSoundGroup alertSound = null!;
    private int activeTweens;

    /// <summary>Blinks once, with a sound. Ignored while it is already blinking.</summary>
    public void OnAlert()
    {
        if (activeTweens > 0) return;
        alertSound.Play(Transform);
        container.SetActive(true);
        activeTweens = sprites.Count;
        foreach (var sprite in sprites)
        {
            Work.Cancel(sprite.Object);
            Tween.Alpha(sprite.Object, 1, FadeTime).From(0).PingPong(1).OnComplete(OnBlinked);
        }
    }

    protected override void OnCreate()
    {
        alertSound = new AudioHandlerSoundGroup(alertSoundName);
        container.SetActive(false);
    }

    private void OnBlinked()
    {
        if (--activeTweens == 0) container.SetActive(false);
    }
}
