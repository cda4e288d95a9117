using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>The hero's corner of the HUD: his face, his life and a button for each of his powers.</summary>
[Requires(typeof(HudAnimationScript))]
public class HeroPortraitUIScript : Component
{
    public SceneObject model = null!;

    private readonly List<HeroPortraitUIPowerScript> powers = [];
    private HeroPortraitUIPortraitScript portrait = null!; // these from its creation on
    private HeroPortraitUILifebarScript lifebar = null!;
    private HudAnimationScript hudAnimationScript = null!;
    private bool powersDisabled;

    /// <summary>The unit as it stands in the battle, with its powers.</summary>
    public void SetHero(SceneObject hero, HeroConfigurationData data)
    {
        var health = hero.Get<HealthBehaviour>()!;
        lifebar.SetHealth(health);
        portrait.SetHero(health, data);
        for (var i = 0; i < Math.Min(powers.Count, data.powers.Count); i++) powers[i].SetHeroSkill(hero, i, data.powers[i]);
        health.EventDeath.Add(OnHeroDeath);
    }

    /// <summary>He has come back to life.</summary>
    public void OnHeroRespawned()
    {
        portrait.ShowAlive(true);
        if (!powersDisabled) OpenPowers();
    }

    /// <summary>Until they are enabled again, whatever happens to the hero.</summary>
    public void DisableAllPowers()
    {
        powersDisabled = true;
        foreach (var power in powers) power.Close();
    }

    public void EnableAllPowers()
    {
        powersDisabled = false;
        OpenPowers();
    }

    public void EnablePower(int powerIndex) => powers[powerIndex].Open();

    public HeroPortraitUIPowerScript? GetPower(int index) => index < powers.Count ? powers[index] : null;

    /// <summary>Takes the panel away until it is enabled and shown.</summary>
    public void DisableHeroHud()
    {
        hudAnimationScript.Hide(false);
        hudAnimationScript.AnimationEnabled = false;
    }

    public void EnableHeroHud() => hudAnimationScript.AnimationEnabled = true;

    public void ShowHud() => hudAnimationScript.Show();

    protected override void OnCreate()
    {
        portrait = model.GetInChildren<HeroPortraitUIPortraitScript>()!;
        lifebar = model.GetInChildren<HeroPortraitUILifebarScript>()!;
        hudAnimationScript = Get<HudAnimationScript>()!;
        model.GetAllInChildren(powers);
    }

    private void OpenPowers()
    {
        foreach (var power in powers) power.Open();
    }

    private void OnHeroDeath(HealthBehaviour hero)
    {
        foreach (var power in powers) power.Close();
    }
}
