using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Shows how the tank drives: its hull turns, its tracks move, and smoke comes out at the back.</summary>
public sealed class HeroTankController : Component, HeroEvents
{
    [Authored] private NavMovementBehaviour _movement = null!;
    [Authored] private HeroTankSmokeController? _smokeController;
    [Authored] private Sprite? _wheelsModel;
    [Authored] private HeroTankWheelsLookingDirection _wheelsLookingDirection = null!;
    [Authored] private HeroVehicleLookingDirection _vehicleLookingDirection = null!;

    private HealthBehaviour? health;

    public void OnHeroDeploy()
    {
        _wheelsLookingDirection.UpdateLookingDirection(_vehicleLookingDirection.GetRotationTracker());
        ConfigureSmokes(false);
    }

    /// <summary>Makes the gun point forward.</summary>
    public void OnHeroDeployCompleted() => _vehicleLookingDirection.LookAhead();

    public void OnHeroRecall() => ConfigureSmokes(false);

    /// <summary>Smoke only comes out of the exhaust that is visible from the current side.</summary>
    public void ConfigureSmokes(bool visible)
    {
        if (_smokeController == null || _wheelsModel == null) return;
        if (!visible)
        {
            _smokeController.EnableSmokes(-1);
            return;
        }
        for (var i = 0; i < _wheelsLookingDirection.GetRotationClipsLength(); i++)
        {
            if (!_wheelsLookingDirection.IsPlayingAngleAnimation(i)) continue;
            _smokeController.EnableSmokes(_wheelsModel.FlipX ? i + _wheelsLookingDirection.GetAnimationAngles() : i);
            return;
        }
    }

    public void HandleDeath(HealthBehaviour health) => ConfigureSmokes(false);

    protected override void OnCreate()
    {
        health = GetInChildren<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(HandleDeath);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(HandleDeath);
    }

    protected override void OnFrame()
    {
        if (health != null && !health.IsAlive()) return; // it is a wreck
        var moves = _movement.IsMoving();
        ConfigureSmokes(moves);
        _vehicleLookingDirection.UpdateLookingDirection();
        if (moves) _wheelsLookingDirection.UpdateLookingDirection(_vehicleLookingDirection.GetRotationTracker());
        else _wheelsLookingDirection.ConfigureAcceptableLookingDirection();
    }
}
