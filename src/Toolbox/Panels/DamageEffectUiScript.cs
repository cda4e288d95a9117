using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Parts of the interface that light up when someone is hurt. A hit during the flash doesn't restart it.</summary>
public sealed class DamageEffectUiScript : Component
{
    private const float Seconds = 0.5f;
    private const float FirstAlpha = 0.5f;

    public List<Renderer> spriteList = [];

    /// <summary>The unit whose hits are shown.</summary>
    public HealthBehaviour? health;

    private readonly Action fadeOut, end;
    private HealthBehaviour? heard;
    private bool isAnimating;

    public DamageEffectUiScript() => (fadeOut, end) = (FadeOut, End);

    protected override void OnEnable() => End();

    protected override void OnDisable() => Hear(null);

    protected override void OnFrame()
    {
        if (heard != health) Hear(health);
    }

    private void Hear(HealthBehaviour? health)
    {
        if (heard != null) heard.EventDamageReceived.Remove(Flash);
        heard = health;
        if (heard != null) heard.EventDamageReceived.Add(Flash);
    }

    private void Flash(HealthBehaviour hurt, DamageData damage)
    {
        if (isAnimating) return;
        isAnimating = true;
        foreach (var part in spriteList) part.Visible = true;
        Fade(FirstAlpha, 1, fadeOut);
    }

    private void FadeOut() => Fade(1, 0, end);

    private void End()
    {
        isAnimating = false;
        foreach (var part in spriteList) part.Visible = false;
    }

    /// <summary>All parts have the same fade, so one of them reports when it is over.</summary>
    private void Fade(float from, float to, Action then)
    {
        for (var i = 0; i < spriteList.Count; i++)
        {
            var fade = Tween.Alpha(spriteList[i].Object, to, Seconds).From(from);
            if (i == 0) fade.OnComplete(then);
        }
    }
}
