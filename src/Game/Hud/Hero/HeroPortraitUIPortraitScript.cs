using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The hero's face. It flashes red when he is hit, and is another one when he has fallen.</summary>
public class HeroPortraitUIPortraitScript : Component
{
    private const float FadeSpeed = 10;

    private static readonly Color hitColor = new(1, 0, 0);

    public Image portraitAlive = null!;
    public Image portraitDead = null!;

    private readonly TimeFrequency damageFeedbackCooldown = new();

    public void SetHero(HealthBehaviour hero, HeroConfigurationData data)
    {
        portraitAlive.Sprite = NamedImage.Find(data.spriteAlive);
        portraitDead.Sprite = NamedImage.Find(data.spriteDead);
        ShowAlive(hero.IsAlive());
        hero.EventDamageReceived.Add(OnDamageReceived);
        hero.EventDeath.Add(OnDeath);
    }

    public void DoDamageFeedback()
    {
        if (damageFeedbackCooldown.Update()) portraitAlive.Color = hitColor;
    }

    /// <summary>After he has come back, too.</summary>
    public void ShowAlive(bool alive)
    {
        portraitAlive.Object.SetActive(alive);
        portraitDead.Object.SetActive(!alive);
    }

    protected override void OnLateFrame() =>
        portraitAlive.Color = Color.Lerp(portraitAlive.Color, Color.White, Math.Min(FadeSpeed * Time.Delta, 1));

    private void OnDamageReceived(HealthBehaviour hero, DamageData damage)
    {
        if (damage.damage > 0) DoDamageFeedback();
    }

    private void OnDeath(HealthBehaviour hero) => ShowAlive(false);
}
