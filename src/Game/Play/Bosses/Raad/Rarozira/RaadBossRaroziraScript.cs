using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Makes the walking tower disappear in one portal and appear again at the next. She is only hidden, never switched off.</summary>
public sealed class RaadBossRaroziraScript : Component, Poolable
{
    [NameOf("clip")] private const string Socks = "hero_special_rarozira_socks";

    private readonly List<Sprite> sprites = [];
    private readonly Action<float> setAlpha; // created only once
    private TargetableBehaviour targetable = null!;
    private int fade;
    private bool isUntouchable;
    private Clip? inBoots; // how she stands, if she has taken them off

    public RaadBossRaroziraScript() => setAlpha = SetAlpha;

    public void SetVisible()
    {
        Work.Cancel(fade);
        targetable.Enabled = true;
        SetAlpha(1);
    }

    public void SetAlpha(float alpha)
    {
        foreach (var sprite in sprites) sprite.Alpha = alpha;
    }

    /// <summary>From now on, she can't be targeted.</summary>
    public void FadeOut(float seconds)
    {
        Work.Cancel(fade);
        targetable.Enabled = false;
        fade = Tween.Value(Object, 1, 0, seconds, setAlpha);
    }

    /// <summary>
    /// On her way through a portal, she can't be hurt or slowed down. Afterward, only what this method turned off is turned on again.
    /// </summary>
    public void SetUntouchable(bool untouchable)
    {
        if (isUntouchable == untouchable) return;
        isUntouchable = untouchable;
        targetable.health!.Enabled = !untouchable;
        if (untouchable) targetable.modifiers!.RemoveAllModifiers();
        targetable.modifiers!.CanReceiveModifier = !untouchable;
    }

    /// <summary>Until the next battle.</summary>
    public void TakeBootsOff()
    {
        var idle = Get<IdleBehaviour>()!;
        inBoots ??= idle.GetIdleClip();
        idle.SetIdleClip(SpriteCache.Instance.GetAnimation(Socks));
    }

    public void OnPooled()
    {
        if (inBoots != null) Get<IdleBehaviour>()!.SetIdleClip(inBoots);
        inBoots = null;
        SetVisible();
        SetUntouchable(false);
    }

    protected override void OnCreate()
    {
        Object.GetAllInChildren(sprites, includeInactive: true);
        targetable = Get<TargetableBehaviour>()!;
    }
}
