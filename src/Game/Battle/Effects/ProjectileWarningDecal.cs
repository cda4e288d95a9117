using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>Marks the place on the ground where something big will land, while it flies.</summary>
public class ProjectileWarningDecal : Component, Poolable
{
    private const float HideTime = 0.35f;

    /// <summary>How the sign appears, and how it looks until the impact.</summary>
    [NameOf("clip")] public string startClipName = "bomb_warning_start", loopClipName = "bomb_warning_idle";

    /// <summary>If set, how it looks while it is about to hit somebody who must not be lost.</summary>
    [NameOf("clip")] public string alarmClipName = "";

    public SpriteAnimator indicatorAnimator = null!;

    /// <summary>The dark area below the sign.</summary>
    public Sprite backgroundSprite = null!;

    /// <summary>False for a warning that stays in its scene.</summary>
    [Authored] private bool _autodestroyOnHide = true;

    private Clip startClip = null!, loopClip = null!;
    private Clip? alarmClip;

    private Sprite Indicator => indicatorAnimator.Sprite!;

    public void ShowWarning(float x, float y)
    {
        Transform.Place(new Vector3(x, y, 0));
        indicatorAnimator.PlayFromFrame(startClip, 0);
        Fade(0, 1, startClip.Duration);
    }

    /// <summary>Shows the warning at its current position.</summary>
    public void Show() => ShowWarning(Transform.Position.X, Transform.Position.Y);

    /// <summary>Lights the sign up, or shows it as usual again.</summary>
    public void SetAlarm(bool alarm)
    {
        if (alarmClip == null || alarm == indicatorAnimator.IsPlaying(alarmClip)) return;
        indicatorAnimator.Play(alarm ? alarmClip : loopClip);
    }

    public void HideWarning()
    {
        var fade = Fade(1, 0, HideTime);
        if (_autodestroyOnHide) fade.OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => (backgroundSprite.Alpha, Indicator.Alpha) = (0, 1);

    protected override void OnCreate()
    {
        startClip = SpriteCache.Instance.GetAnimation(startClipName);
        loopClip = SpriteCache.Instance.GetAnimation(loopClipName);
        if (alarmClipName.Length > 0) alarmClip = SpriteCache.Instance.GetAnimation(alarmClipName);
        backgroundSprite.Alpha = 0;
        indicatorAnimator.Completed.Add((animator, clip) =>
        {
            if (clip == startClip) animator.Play(loopClip);
        });
    }

    /// <summary>Returns the fade of the sign.</summary>
    private Tween Fade(float from, float to, float time)
    {
        Work.Cancel(backgroundSprite.Object);
        Work.Cancel(Indicator.Object);
        Tween.Alpha(backgroundSprite.Object, to, time).From(from);
        return Tween.Alpha(Indicator.Object, to, time).From(from);
    }
}
