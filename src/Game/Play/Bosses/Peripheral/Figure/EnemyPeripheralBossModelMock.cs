using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The movements of the Peripherals' boss as a whole: how he hovers, lands, takes off and arrives. Derived classes add his looks.</summary>
public abstract class EnemyPeripheralBossModelMock : EnemyPeripheralBossModel
{
    private const string LandState = "Land", TakeOffState = "TakeOff", CinematicStartState = "CinematicStart";

    public EnemyPeripheralBossEyeModel eyeModel = null!;

    [Plays(LandState, Awaits = nameof(OnLandCompleted)), Plays(TakeOffState, Awaits = nameof(OnTakeOffCompleted)), Plays(CinematicStartState)]
    public StateAnimator animator = null!;

    /// <summary>On the ground below him.</summary>
    public Transform modelTransform = null!;

    protected bool isInAir = true;

    public override void Land() => Play(LandState);

    public override void TakeOff() => Play(TakeOffState);

    public override void CinematicStart() => Play(CinematicStartState);

    /// <summary>Called by the animator.</summary>
    public void OnLandCompleted() => isInAir = false;

    /// <summary>Called by the animator.</summary>
    public virtual void OnTakeOffCompleted() => isInAir = true;

    public override bool IsLanded() => !isInAir;

    public override bool IsInAir() => isInAir;

    public override void SetPosition(Vector2 position) => modelTransform.SetPosition2(position);

    public override EnemyPeripheralBossEyeModel GetEyeModel() => eyeModel;

    public override void DestroyArmor() { }

    public override void DestroyCore() { }

    public override void StartBeam() { }

    public override void StopBeam() { }

    public override void Spawn() => throw new NotImplementedException($"{GetType().Name} doesn't show how staff is sent.");

    private void Play(string state)
    {
        if (animator.CurrentState() != state) animator.Play(state);
    }
}
