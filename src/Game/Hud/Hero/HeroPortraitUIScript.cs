using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>The hero's corner of the HUD: his face, his life and a button for each of his powers.</summary>
[Requires(typeof(HudAnimationScript))]
public class HeroPortraitUIScript : HeroPortrait
{
    public SceneObject model = null!;

    private readonly List<HeroPortraitUIPowerScript> powers = [];
    private HeroPortraitUIPortraitScript portrait = null!; // these from its creation on
    private HeroPortraitUILifebarScript lifebar = null!;
    private HudAnimationScript hudAnimationScript = null!;
    private bool powersDisabled;

    public override void SetHeroSquad(PlayerControllerBase player, HeroSquadBehaviour heroSquad, HeroConfigurationData heroData) =>
        SetHero(heroSquad.GetHeroUnit()!, heroData);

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

    public override void DisableAllPowers()
    {
        powersDisabled = true;
        foreach (var power in powers) power.Close();
    }

    public override void EnableAllPowers()
    {
        powersDisabled = false;
        OpenPowers();
    }

    public override void EnablePower(int powerIndex) => powers[powerIndex].Open();

    public override HeroPortraitUIPowerScript? GetPower(int index) => index < powers.Count ? powers[index] : null;

    public override void DisableHeroHud()
    {
        hudAnimationScript.Hide(false);
        hudAnimationScript.AnimationEnabled = false;
    }

    public override void EnableHeroHud() => hudAnimationScript.AnimationEnabled = true;

    public override void ShowHud() => hudAnimationScript.Show();

    public override void Ready() { }

    public override void EnterAliveState() { }

    public override void CollectHeroPowerPositions(List<SceneObject> positions)
    {
        foreach (var power in powers) positions.Add(power.Object);
    }

    // The panel has no buttons yet with which the hero comes and goes.
    public override bool IsRecallEnabled() => false;
    public override bool IsDeployEnabled() => false;
    public override bool IsDeployCancelEnabled() => false;
    public override bool IsDeploySelected() => false;
    public override void EnableRecall() => throw new NotImplementedException();
    public override void DisableRecall() { }
    public override void DisableRecallPermanently() { }
    public override void DeployHero(Vector2 position) => throw new NotImplementedException();
    public override void ValidatePositionAndDeployHero(Vector2 position) => throw new NotImplementedException();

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
