namespace Quellmarch.Combat;

/// <summary>
/// A shield that appears and disappears. Its effects are, in this order: the shield, its sign on the ground, the sign while the
/// shield is off, and a hit.
/// </summary>
public sealed class ShieldModifierEffectsControllerScript : ModifierEffectsControllerGenericScript
{
    private const int Over = 0, Decal = 1, OffDecal = 2, Damage = 3;
    private const float FadeTime = 0.25f, DamageFadeTime = 0.1f; // seconds

    public override void CreateEffects(Transform target)
    {
        base.CreateEffects(target);
        Fade(Damage, 0, 0, 0);
        Fade(OffDecal, 0, 0, 0);
        Fade(Over, 0, 1, FadeTime);
        Fade(Decal, 0, 1, FadeTime);
    }

    public void ActivateShield() => Show(1);

    public void DeactivateShield() => Show(0);

    public override void OnDamageReceived()
    {
        base.OnDamageReceived();
        Fade(Damage, 1, 0, DamageFadeTime);
    }

    private void Show(float alpha)
    {
        Fade(Over, null, alpha, FadeTime);
        Fade(Decal, null, alpha, FadeTime);
        Fade(OffDecal, null, 1 - alpha, FadeTime);
    }

    private void Fade(int number, float? from, float to, float seconds)
    {
        if (number >= effectScripts.Count) return;
        var effect = effectScripts[number];
        effect.CancelTweens();
        var fade = Tween.Alpha(effect.Object, to, seconds);
        effect.CachedTween = from is { } start ? fade.From(start) : fade;
    }
}
