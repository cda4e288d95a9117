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
    private HealthBehaviour? health;
    private bool powersDisabled;

    /// <summary>He stands in the battle, with his powers.</summary>
    public override void SetHeroSquad(PlayerControllerBase player, HeroSquadBehaviour heroSquad, HeroConfigurationData heroData)
    {
        Forget();
        var hero = heroSquad.GetHeroUnit()!;
        health = hero.Get<HealthBehaviour>()!;
        health.EventDeath.Add(OnHeroDeath);
        lifebar.SetHealth(health);
        for (var i = 0; i < Math.Min(powers.Count, heroData.powers.Count); i++) powers[i].SetHeroSkill(hero, i, heroData.powers[i]);
        if (!powersDisabled) OpenPowers();
        portrait.SetHeroSquad(heroSquad, heroData);
    }

    /// <summary>As a click on his portrait does.</summary>
    public void SelectHero() => portrait.OnSelected();

    /// <summary>As if he were hit.</summary>
    public void DoDamageFeedback() => portrait.DoDamageFeedback();

    public override void DisableAllPowers()
    {
        powersDisabled = true;
        ClosePowers();
    }

    public override void EnableAllPowers()
    {
        powersDisabled = false;
        OpenPowers();
    }

    public override void EnablePower(int powerIndex) => powers[powerIndex].Open();

    public override HeroPortraitUIPowerScript? GetPower(int index) => index < powers.Count ? powers[index] : null;

    public override void CollectHeroPowerPositions(List<SceneObject> positions)
    {
        foreach (var power in powers) positions.Add(power.Object);
    }

    public override void DisableHeroHud()
    {
        hudAnimationScript.Hide(false);
        hudAnimationScript.AnimationEnabled = false;
    }

    public override void EnableHeroHud() => hudAnimationScript.AnimationEnabled = true;

    public override void ShowHud() => hudAnimationScript.Show();

    public override void Ready() { }

    public override void EnterAliveState() { }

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

    protected override void OnDestroy() => Forget();

    private void OpenPowers()
    {
        foreach (var power in powers) power.Open();
    }

    private void ClosePowers()
    {
        foreach (var power in powers) power.Close();
    }

    private void OnHeroDeath(HealthBehaviour hero) => ClosePowers();

    private void Forget()
    {
        if (health != null) health.EventDeath.Remove(OnHeroDeath);
    }
}
