using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>How the boss of the Fellwright looks and moves. It says at which moment a bomb leaves, a hand lands, a blast goes off.</summary>
public interface FellwrightBossModelView : IEngineObject
{
    void SetHidden();
    void Show();
    void Hide();
    void HideAndDeactivate();

    /// <summary>Answers with the place from which the blast starts.</summary>
    void BlastAttack(float chargeTime, Action<Vector3> callback);

    /// <summary>Only to less than is left.</summary>
    void ChangeBlastRemainingChargingTime(float newTime);

    /// <summary>Answers with the place from which the bomb starts.</summary>
    void FireBomb(Action<Vector3> callback);

    void LeftHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged);
    void RightHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged);
    bool IsPerformingAction();
    void Death();

    /// <summary>What lies over it while it hides differs from place to place.</summary>
    void SetLocation(int location);

    bool IsVisible();
    void EnterFinalState(HealthBehaviour healthProvider);
    void StopCurrentAttack();
}
