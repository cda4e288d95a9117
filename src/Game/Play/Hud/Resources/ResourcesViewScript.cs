using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The panel with energy and command points. It flashes when the player gains some or doesn't have enough.</summary>
public sealed class ResourcesViewScript : Component
{
    private const string NoGlow = "None";

    /// <summary>Where the energy that the player gains flies to.</summary>
    public SceneObject vozovaduPositionReference = null!;

    [Plays("AddCommandPoint")] public StateAnimator commandPointsAnimator = null!;
    [Plays("CommandPointNegativeGlow")] public StateAnimator commandPointsNegativeGlowAnimator = null!;
    [Plays("EnergyGlow")] public StateAnimator energyGlowAnimator = null!;
    [Plays("EnergyNegativeGlow")] public StateAnimator energyNegativeGlowAnimator = null!;
    [Plays("EnergyBarGlowLooped", NoGlow)] public StateAnimator energyGlowBarAnimator = null!;
    public EnergyTextUIScript energyText = null!;
    public CommandPointsTextScript commandPointsText = null!;

    private EnergyBarRayScript? rays;

    /// <summary>False in stages where energy can't buy anything.</summary>
    public bool IsEnergyShown => energyText.Transform.Parent!.Object.ActiveSelf;

    public void DoEnergyGlow() => energyGlowAnimator.Play("EnergyGlow", 0);
    public void DoEnergyNegativeGlow() => energyNegativeGlowAnimator.Play("EnergyNegativeGlow", 0);
    public void DoCommandPointsGlow() => commandPointsAnimator.Play("AddCommandPoint", 0);
    public void DoCommandPointsNegativeGlow() => commandPointsNegativeGlowAnimator.Play("CommandPointNegativeGlow", 0);

    /// <summary>Glows until it is stopped.</summary>
    public void SetEnergyHighlightedLoopedMode() => energyGlowBarAnimator.Play("EnergyBarGlowLooped");
    public void StopEnergyHighlightedLoopedMode()
    {
        energyGlowBarAnimator.Play(NoGlow);
        if (rays == null) return;
        foreach (var ray in rays.barRayList) ray.Play(NoGlow);
    }

    /// <summary>If true, the bar glows with each change of the energy.</summary>
    public void SetEnergyHighlightedMode(bool highlighted)
    {
        energyText.EventChangeEnergy.Remove(OnChangeEnergy);
        if (highlighted) energyText.EventChangeEnergy.Add(OnChangeEnergy);
    }

    /// <summary>For stages in which no squads can be deployed.</summary>
    public void HideCommandPoints() => commandPointsAnimator.Transform.Parent!.Object.SetActive(false);

    /// <summary>For stages without a base, in which energy can't buy anything either.</summary>
    public void HideAll()
    {
        HideCommandPoints();
        energyText.Transform.Parent!.Object.SetActive(false);
    }

    /// <summary>Called when the player can buy squads from now on.</summary>
    public void ShowAll()
    {
        commandPointsAnimator.Transform.Parent!.Object.SetActive(true);
        energyText.Transform.Parent!.Object.SetActive(true);
    }

    /// <summary>
    /// Called in every frame in which the player sees the price of something that needs more command points than are free. Their number is red
    /// then, and it flashes at the beginning.
    /// </summary>
    public void ShowMissingCommandPoints()
    {
        if (!commandPointsText.IsMissing) DoCommandPointsNegativeGlow();
        commandPointsText.ShowMissing();
    }

    public Vector2 GetPowerVozovaduPositionReference() => vozovaduPositionReference.Transform.Position.ToVector2();

    protected override void OnStart()
    {
        rays = GetInChildren<EnergyBarRayScript>();
        var player = UniqueGameObjects.GetMainPlayer();
        if (player == null) return;
        player.EventEnergyRewardCaptured.Add((_, _) => DoEnergyGlow());
        player.EventCommandPointRewardCaptured.Add((_, _) => DoCommandPointsGlow());
    }

    private void OnChangeEnergy(EnergyTextScript text) => DoEnergyGlow();
}
