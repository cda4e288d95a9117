using Quellmarch.Bosses;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// A simple replacement for the boss's figure, for testing the fight: red below the ground, blue above it, and green during a blast.
/// </summary>
public sealed class FellwrightBossModelViewBasicImpl : Component, FellwrightBossModelView
{
    public enum ModelState { Idle, Hiding, Showing, Bombing, Stomping, Charging, Blasting, Dying }

    [NameOf("clip")] private const string AttackClip = "fellwright_tower_cannon_shoot";
    [NameOf("clip")] private const string IdleClip = "fellwright_tower_cannon_idle";

    private const float ChangeTime = 1, LiftTime = 1, FallTime = 0.2f, BombMoment = 0.25f;
    private static readonly Vector2 handUp = new(140, 200), handDown = new(140, 50);
    private static readonly Color red = new(1, 0, 0), blue = new(0, 0, 1), green = new(0, 1, 0);

    public Sprite sprite = null!;
    public SpriteAnimator animator = null!;
    public Transform bombSpawnPoint = null!;
    public SceneObject textHiddenObject = null!;
    public SceneObject textAttackingObject = null!;
    public SceneObject textChargingObject = null!;
    public SceneObject leftHandObject = null!;
    public SceneObject rightHandObject = null!;
    public ShakeCameraParameters shakeParameters = new() { time = 0.5f, magnitude = 2 };

    private Clip attackAnimationClip = null!, idleAnimationClip = null!;
    private ModelState state;
    private int currentRoutine;

    public void SetHidden()
    {
        sprite.Color = red;
        Say(hidden: true);
    }

    public void Show()
    {
        sprite.Visible = true;
        Say(hidden: false);
        Work.Start(this, Change(ModelState.Showing, blue));
    }

    public void Hide()
    {
        Say(hidden: true);
        Begin(Change(ModelState.Hiding, red));
    }

    public void HideAndDeactivate()
    {
        Say(hidden: true);
        Begin(Leave());
    }

    public void BlastAttack(float chargeTime, Action<Vector3> callback) => Begin(Blast(chargeTime, callback));

    public void ChangeBlastRemainingChargingTime(float newTime) { }

    public void FireBomb(Action<Vector3> callback) => Begin(Throw(callback));

    public void LeftHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged) =>
        Begin(Stomp(leftHandObject, -1, chargeTime, onDamage));

    public void RightHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged) =>
        Begin(Stomp(rightHandObject, 1, chargeTime, onDamage));

    public bool IsPerformingAction() => state != ModelState.Idle;

    public void Death()
    {
        Work.Cancel(currentRoutine);
        state = ModelState.Dying;
    }

    public void SetLocation(int location) { }

    public bool IsVisible() => !textHiddenObject.ActiveSelf;

    /// <summary>The interrupted attack must not finish later, when he is up again.</summary>
    public void StopCurrentAttack()
    {
        if (state is not (ModelState.Bombing or ModelState.Stomping or ModelState.Charging or ModelState.Blasting)) return;
        Work.Cancel(currentRoutine);
        Rest();
    }

    protected override void OnCreate()
    {
        attackAnimationClip = SpriteCache.Instance.GetAnimation(AttackClip);
        idleAnimationClip = SpriteCache.Instance.GetAnimation(IdleClip);
    }

    private void Begin(IEnumerator<Wait> steps)
    {
        Work.Cancel(currentRoutine);
        currentRoutine = Work.Start(this, steps);
    }

    private void Say(bool hidden)
    {
        textHiddenObject.SetActive(hidden);
        textAttackingObject.SetActive(!hidden);
        textChargingObject.SetActive(false);
    }

    private void Rest()
    {
        state = ModelState.Idle;
        textChargingObject.SetActive(false);
        animator.Play(idleAnimationClip);
    }

    private IEnumerator<Wait> Change(ModelState change, Color colour)
    {
        state = change;
        Tween.Tint(sprite.Object, colour, ChangeTime);
        yield return Wait.Seconds(ChangeTime);
        Rest();
    }

    private IEnumerator<Wait> Leave()
    {
        state = ModelState.Hiding;
        Tween.Tint(sprite.Object, red, ChangeTime);
        yield return Wait.Seconds(ChangeTime);
        sprite.Visible = false;
        Rest();
    }

    private IEnumerator<Wait> Blast(float chargeTime, Action<Vector3> callback)
    {
        state = ModelState.Charging;
        textChargingObject.SetActive(true);
        Tween.Tint(sprite.Object, green, ChangeTime);
        yield return Wait.Seconds(chargeTime + ChangeTime);
        state = ModelState.Blasting;
        animator.PlayFromFrame(attackAnimationClip, 0);
        yield return Wait.Seconds(attackAnimationClip.Duration);
        Rest(); // the callback can start something else
        callback(Vector3.Zero);
    }

    private IEnumerator<Wait> Throw(Action<Vector3> callback)
    {
        state = ModelState.Bombing;
        animator.PlayFromFrame(attackAnimationClip, 0);
        yield return Wait.Seconds(BombMoment * attackAnimationClip.Duration);
        Vector3 point = bombSpawnPoint.LocalPosition, place = Transform.Position;
        callback(new Vector3(place.X + point.X, place.Y, point.Y));
        yield return Wait.Seconds((1 - BombMoment) * attackAnimationClip.Duration);
        Rest();
    }

    private IEnumerator<Wait> Stomp(SceneObject hand, int side, float chargeTime, Action onDamage)
    {
        state = ModelState.Stomping;
        Tween.MoveLocal(hand, new Vector3(side * handUp.X, handUp.Y, 0), LiftTime);
        yield return Wait.Seconds(chargeTime - FallTime);
        Tween.MoveLocal(hand, new Vector3(side * handDown.X, handDown.Y, 0), FallTime);
        yield return Wait.Seconds(FallTime);
        shakeParameters.Shake(hand.Transform.Position);
        state = ModelState.Idle;
        onDamage();
    }
}
