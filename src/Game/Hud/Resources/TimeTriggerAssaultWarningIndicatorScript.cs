using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Shows by the pictures of a clip how much time is left: the last one at the beginning, the first one at the end.</summary>
[Requires(typeof(Sprite))]
public class TimeTriggerAssaultWarningIndicatorScript : Component
{
    [NameOf("clip")] public string animationName = "gui_fillcircle";

    private readonly FloatMonitor timeMonitor = new(0);
    private Clip clip = null!; // these from the first enabling on
    private Sprite sprite = null!;

    /// <summary>0 to 1.</summary>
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
