using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>Lets the walking tower vanish in one portal and stand there again at the next. She is only hidden, never switched off.</summary>
public sealed class RaadBossRaroziraScript : Component, Poolable
{
    private readonly List<Sprite> sprites = [];
    private readonly Action<float> setAlpha; // made once
    private TargetableBehaviour targetable = null!;
    private int fade;
    private bool isUntouchable;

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

    /// <summary>Nobody can aim at her from now on.</summary>
    public void FadeOut(float seconds)
    {
        Work.Cancel(fade);
        targetable.Enabled = false;
        fade = Tween.Value(Object, 1, 0, seconds, setAlpha);
    }

    /// <summary>On her way through a portal nothing can hurt or hold her. Only what this took from her it gives back.</summary>
    public void SetUntouchable(bool untouchable)
    {
        if (isUntouchable == untouchable) return;
        isUntouchable = untouchable;
        targetable.health!.Enabled = !untouchable;
        if (untouchable) targetable.modifiers!.RemoveAllModifiers();
        targetable.modifiers!.CanReceiveModifier = !untouchable;
    }

    public void OnSpawned() { }

    public void OnPooled()
    {
        SetVisible();
        SetUntouchable(false);
    }

    protected override void OnCreate()
    {
        Object.GetAllInChildren(sprites, includeInactive: true);
        targetable = Get<TargetableBehaviour>()!;
    }
}
