using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

public enum FellwrightBossStates
{
    /// <summary>Below the ground.</summary>
    Hidden = 0,
    Attacking = 1,
    /// <summary>Never entered: it charges its blast while it attacks.</summary>
    Charging = 2,
    /// <summary>On its way to the next place.</summary>
    Traveling = 3,
}

/// <summary>What a stage asks of the boss of the Fellwright.</summary>
public interface FellwrightBossController : IEngineObject
{
    /// <summary>May come before its object is switched on.</summary>
    void Configure(Configuration configuration, FellwrightBossFightView? bossFightView);

    /// <summary>It comes up.</summary>
    /// <param name="crystalInstance">What it breaks through.</param>
    /// <param name="secuencesParent">Has the ways of its hands, "LeftAttack" and "RightAttack".</param>
    void InitLocation(Vector3 position, FellwrightBossConfiguration configuration, int location, SceneObject? crystalInstance, SceneObject secuencesParent);

    HealthBehaviour Health { get; }
    void Register(FellwrightBossObserver observer);
    void Unregister(FellwrightBossObserver observer);
    void SetEnabled(bool enabled);
    FellwrightBossStates CurrentState { get; }

    /// <summary>How often it was up here before, or hidden if it is hidden.</summary>
    int CurrentCycle { get; }

    /// <summary>It dies, and nothing disturbs that.</summary>
    void DisableForEndCinematic();

    /// <param name="chargingTime">Seconds.</param>
    void ForceBlast(float chargingTime);

    void EnterFinalState();

    /// <summary>It heals until it comes up at the next place.</summary>
    void StartTraveling(float travelTime);

    /// <summary>For each step of its way.</summary>
    void PlayUndergroundMoveSound(Vector2 place);

    /// <summary>Just before it breaks through.</summary>
    void PlayPreBreakCrystalSound(Vector2 place);
}

/// <summary>Told what the boss does.</summary>
public interface FellwrightBossObserver
{
    void OnBossHidden(FellwrightBossController controller);
    void OnBossShown(FellwrightBossController controller);
    void OnLocationDestroyed(FellwrightBossController controller);
}
