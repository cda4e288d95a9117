using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Uses a clip's pictures to show how much time is left, from the last picture to the first.</summary>
[Requires(typeof(Sprite))]
public sealed class TimeTriggerAssaultWarningIndicatorScript : Component
{
    [NameOf("clip")] public string animationName = "gui_fillcircle";

    private readonly FloatMonitor timeMonitor = new(0);
    private Clip clip = null!; // set when it is first enabled
    private Sprite sprite = null!;

    /// <summary>From 0 to 1.</summary>
    public float TimeToFull { get; set; }

    protected override void OnEnable()
    {
        (clip, sprite) = (SpriteCache.Instance.GetAnimation(animationName), Get<Sprite>()!);
        timeMonitor.SetCurrentValue(TimeToFull);
        ShowTime();
    }

    protected override void OnPhysicsStep()
    {
        timeMonitor.Update(TimeToFull);
        if (timeMonitor.WasChanged()) ShowTime();
    }

    private void ShowTime() => sprite.SetSprite(clip.Frames[Math.Clamp((int)((1 - TimeToFull) * clip.Frames.Length), 0, clip.Frames.Length - 1)].Sprite);
}
