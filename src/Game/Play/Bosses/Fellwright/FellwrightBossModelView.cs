namespace Quellmarch.Bosses;

/// <summary>
/// The look and the movements of the boss of the Fellwright. The view decides at which moment a bomb is released, a hand lands or a blast
/// goes off.
/// </summary>
public interface FellwrightBossModelView : IEngineObject
{
    void SetHidden();
    void Show();
    void Hide();
    void HideAndDeactivate();

    /// <summary>Calls back with the position where the blast starts.</summary>
    void BlastAttack(float chargeTime, Action<Vector3> callback);

    /// <summary>The new time must be shorter than the remaining time.</summary>
    void ChangeBlastRemainingChargingTime(float newTime);

    /// <summary>Calls back with the position where the bomb starts.</summary>
    void FireBomb(Action<Vector3> callback);

    void LeftHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged);
    void RightHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged);
    bool IsPerformingAction();
    void Death();

    /// <summary>The part that covers it while it hides is different at each place.</summary>
    void SetLocation(int location);

    bool IsVisible();
    void StopCurrentAttack();
}
