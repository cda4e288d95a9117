using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>The hero's panel, as used by stages, films and keys.</summary>
public abstract class HeroPortrait : Component
{
    public abstract void SetHeroSquad(PlayerControllerBase player, HeroSquadBehaviour heroSquad, HeroConfigurationData heroData);
    public abstract void Ready();
    public abstract void EnterAliveState();
    public abstract void EnableRecall();
    public abstract void DisableRecall();

    /// <summary>The recall stays forbidden, even if it is enabled later.</summary>
    public abstract void DisableRecallPermanently();

    /// <summary>The powers stay disabled until they are enabled again, whatever happens to the hero.</summary>
    public abstract void DisableAllPowers();
    public abstract void EnableAllPowers();
    public abstract void EnablePower(int powerIndex);

    /// <summary>Adds the buttons of his powers, for hints that point at them.</summary>
    public abstract void CollectHeroPowerPositions(List<SceneObject> positions);

    public abstract void DeployHero(Vector2 position);

    /// <summary>Only deploys him if he can land there.</summary>
    public abstract void ValidatePositionAndDeployHero(Vector2 position);

    /// <summary>Hides the panel until it has been both enabled and shown again.</summary>
    public abstract void DisableHeroHud();
    public abstract void EnableHeroHud();
    public abstract void ShowHud();

    public abstract bool IsRecallEnabled();
    public abstract bool IsDeployEnabled();
    public abstract bool IsDeployCancelEnabled();

    /// <summary>True if the next click sets his landing place.</summary>
    public abstract bool IsDeploySelected();

    /// <summary>Null if there is no power with this index.</summary>
    public abstract HeroPortraitUIPowerScript? GetPower(int index);
}
