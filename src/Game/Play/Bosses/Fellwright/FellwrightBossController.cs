using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

public enum FellwrightBossStates
{
    /// <summary>Below the ground.</summary>
    Hidden = 0,
    Attacking = 1,
    /// <summary>This state is never used, because the boss charges its blast while it attacks.</summary>
    Charging = 2,
    /// <summary>On its way to the next place.</summary>
    Traveling = 3,
}

/// <summary>What a stage can ask of the boss of the Fellwright.</summary>
public interface FellwrightBossController : IEngineObject
{
    /// <summary>Can be called before the boss's object is switched on.</summary>
    void Configure(Configuration configuration, FellwrightBossFightView? bossFightView);

    /// <summary>The boss comes up at a place.</summary>
    /// <param name="crystalInstance">The crystal that it breaks through.</param>
    /// <param name="secuencesParent">The parent of the paths that its hands hit, "LeftAttack" and "RightAttack".</param>
    void InitLocation(Vector3 position, FellwrightBossConfiguration configuration, int location, SceneObject? crystalInstance, SceneObject secuencesParent);

    HealthBehaviour Health { get; }
    void Register(FellwrightBossObserver observer);
    void Unregister(FellwrightBossObserver observer);
    void SetEnabled(bool enabled);
    FellwrightBossStates CurrentState { get; }

    /// <summary>How often it has been up here before. While it is hidden, how often it has been hidden here before.</summary>
    int CurrentCycle { get; }

    /// <summary>The boss dies, and nothing can interrupt that.</summary>
    void DisableForEndCinematic();

    /// <param name="chargingTime">Seconds.</param>
    void ForceBlast(float chargingTime);

    /// <summary>How many seconds the current blast takes to charge, or the last one did.</summary>
    float BlastChargingTime { get; }

    /// <summary>It regenerates until it comes up at the next place.</summary>
    void StartTraveling(float travelTime);

    /// <summary>Called for each step of its way.</summary>
    void PlayUndergroundMoveSound(Vector2 place);

    /// <summary>Called just before it breaks through.</summary>
    void PlayPreBreakCrystalSound(Vector2 place);
}

/// <summary>Is told what the boss does.</summary>
public interface FellwrightBossObserver
{
    void OnBossHidden(FellwrightBossController controller);
    void OnBossShown(FellwrightBossController controller);

    /// <summary>It begins to charge the blast that destroys its place.</summary>
    void OnBlastAnnounced(FellwrightBossController controller) { }

    /// <summary>He has fired it, or won't any more.</summary>
    void OnBlastOver(FellwrightBossController controller) { }

    void OnLocationDestroyed(FellwrightBossController controller);
}
