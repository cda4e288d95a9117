using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>The hero's panel, as stages, films and keys see it.</summary>
public abstract class HeroPortrait : Component
{
    public abstract void SetHeroSquad(PlayerControllerBase player, HeroSquadBehaviour heroSquad, HeroConfigurationData heroData);
    public abstract void Ready();
    public abstract void EnterAliveState();
    public abstract void EnableRecall();
    public abstract void DisableRecall();

    /// <summary>Whatever asks for it later.</summary>
    public abstract void DisableRecallPermanently();

    /// <summary>Until they are enabled again, whatever happens to the hero.</summary>
    public abstract void DisableAllPowers();
    public abstract void EnableAllPowers();
    public abstract void EnablePower(int powerIndex);

    /// <summary>Adds the buttons of his powers, for hints that point at them.</summary>
    public abstract void CollectHeroPowerPositions(List<SceneObject> positions);

    public abstract void DeployHero(Vector2 position);

    /// <summary>Only where he can land.</summary>
    public abstract void ValidatePositionAndDeployHero(Vector2 position);

    /// <summary>Takes the panel away until it is enabled and shown.</summary>
    public abstract void DisableHeroHud();
    public abstract void EnableHeroHud();
    public abstract void ShowHud();

    public abstract bool IsRecallEnabled();
    public abstract bool IsDeployEnabled();
    public abstract bool IsDeployCancelEnabled();

    /// <summary>The next click says where he lands.</summary>
    public abstract bool IsDeploySelected();

    /// <summary>Null past the last one.</summary>
    public abstract HeroPortraitUIPowerScript? GetPower(int index);
}
