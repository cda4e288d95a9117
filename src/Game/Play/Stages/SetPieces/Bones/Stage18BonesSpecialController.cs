using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>
/// Something very large that died long ago. Its two legs and its skull can be broken one after the other, and fall on anyone below. With
/// each of them, some of the creatures living inside lose their exit.
/// </summary>
public sealed class Stage18BonesSpecialController : Component, LeapBarrier
{
    /// <summary>Raised by the clip when something hits the ground.</summary>
    public const string HitEvent = "Hit";

    private const int LastState = 4;
    private const float Room = 15; // between the marked place and those who attack from beside it
    private const float CreaksAt = 0.6f; // of its health: time enough to go on from its other side, even for those who are busy with wolves

    /// <summary>The parts to attack, in this order.</summary>
    public TargetableBehaviour targetableBoneState1 = null!, targetableBoneState2 = null!, targetableBoneState3 = null!;

    public ExoSkeletonAnimator leg1Animator = null!, leg2Animator = null!, headAnimator = null!;

    [MoveOf(nameof(leg1Animator), Tells = [HitEvent])] public string animationBreakLegName = "Break_1";
    [MoveOf(nameof(leg1Animator))] public string animationDeadLegName = "Dead";
    [MoveOf(nameof(headAnimator))] public string animationHeadState1Name = "Break_1", animationHeadState2Name = "Break_2";
    [MoveOf(nameof(headAnimator), Tells = [HitEvent])] public string animationHeadState3Name = "Break_3";

    /// <summary>The spawners that are switched off once the first leg, the second leg and the skull are on the ground.</summary>
    public List<SceneObject> spawners1 = [], spawners2 = [], spawners3 = [];

    /// <summary>The obstacles that the first and the second leg become on the ground.</summary>
    public List<SceneObject> fallenLegs = [];

    /// <summary>Where each part falls.</summary>
    public List<SceneObject> damagePositionList = [];
    public Damage caveDamage = new();

    /// <summary>Marks the place as soon as a part has little health left, until it has fallen there, if it hurts anybody.</summary>
    public Template warningTemplate = null!;
    public ShakeCameraParameters shakeParameters;
    public CachedSound fallingBonesSound = new(), fallingHeadSound = new();

    public int currentState = 1;

    private readonly List<string> everybody = [.. Players.PLAYERS_ARRAY];
    private ExoSkeletonAnimator[] animatorArray = [];
    private string[] headAnimationsArray = [];
    private TargetableBehaviour[] bones = [];
    private ProjectileWarningDecal? warning;
    private World? world;

    /// <summary>Raised with the new state.</summary>
    public Event<int> EventStateChanged { get; } = new();

    /// <summary>Raised with the current state, when the place where its part will fall has just been marked.</summary>
    public Event<int> EventPlaceMarked { get; } = new();

    public void SetInitialState() => ApplyState();

    public void GoToNextState()
    {
        currentState = Math.Min(currentState + 1, LastState);
        ApplyState();
    }

    /// <summary>Plays the skull's next animation. In the third state, this is its final fall.</summary>
    public void PlayHeadStateAnimation()
    {
        if (currentState >= LastState) return;
        headAnimator.animationEvent.Remove(OnHeadEvent);
        headAnimator.animationFinishedEvent.Remove(OnHeadFinished);
        headAnimator.animationEvent.Add(OnHeadEvent);
        headAnimator.animationFinishedEvent.Add(OnHeadFinished);
        headAnimator.Play(headAnimationsArray[currentState - 1], looping: false);
        fallingHeadSound.Play(Transform);
        if (currentState == LastState - 1) BeginFall(headAnimator);
    }

    public bool Stops(TargetableBehaviour unit, Vector2 place) => false;

    /// <summary>Squads that are sent against a part look for a place outside the mark.</summary>
    public bool Endangers(Vector2 place) =>
        warning != null && Utils.IsInRange(warning.Transform.Position.ToVector2(), place, caveDamage.areaDamageRange + Room);

    protected override void OnCreate() => world = UniqueGameObjects.GetWorld();

    protected override void OnEnable()
    {
        if (world != null) world.leapBarriers.Add(this);
    }

    protected override void OnDisable()
    {
        if (world != null) world.leapBarriers.Remove(this);
    }

    protected override void OnStart()
    {
        animatorArray = [leg1Animator, leg2Animator];
        headAnimationsArray = [animationHeadState1Name, animationHeadState2Name, animationHeadState3Name];
        bones = [targetableBoneState1, targetableBoneState2, targetableBoneState3];
        ApplyState();
    }

    private void ApplyState()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            if (bones[i] == null) continue;
            var isNext = i == currentState - 1;
            bones[i].CanBeTarget = isNext;
            bones[i].health!.SetInvulnerable(!isNext);
            bones[i].health!.EventDeath.Remove(OnBoneDeath);
            bones[i].health!.EventDamageReceived.Remove(OnBoneDamage);
            if (!isNext) continue;
            bones[i].health!.EventDeath.Add(OnBoneDeath);
            bones[i].health!.EventDamageReceived.Add(OnBoneDamage);
        }
        if (currentState > 1)
            foreach (var den in currentState == 2 ? spawners1 : currentState == 3 ? spawners2 : spawners3)
                if (den != null) den.SetActive(false);
        EventStateChanged.Raise(currentState);
    }

    private void OnBoneDamage(HealthBehaviour bone, DamageData damage)
    {
        if (bone.IsAlive() && bone.IsLessThan(CreaksAt)) MarkPlace();
    }

    /// <summary>The legs fall immediately. The skull waits for a call, so that the camera can be there.</summary>
    private void OnBoneDeath(HealthBehaviour bone)
    {
        bone.EventDeath.Remove(OnBoneDeath);
        if (currentState > animatorArray.Length) return;
        var leg = animatorArray[currentState - 1];
        leg.animationEvent.Add(OnLegEvent);
        leg.animationFinishedEvent.Add(OnLegFinished);
        leg.Play(animationBreakLegName, looping: false);
        BeginFall(leg);
        fallingBonesSound.Play(Transform);
        headAnimator.Play(headAnimationsArray[currentState - 1], looping: false);
    }

    private void OnLegEvent(string text)
    {
        if (text != HitEvent) return;
        var leg = animatorArray[currentState - 1];
        leg.animationEvent.Remove(OnLegEvent);
        Strike(leg);
        if (fallenLegs.Count >= currentState) fallenLegs[currentState - 1].SetActive(true);
    }

    private void OnLegFinished(string move, int index)
    {
        if (move != animationBreakLegName) return;
        var leg = animatorArray[currentState - 1];
        leg.animationFinishedEvent.Remove(OnLegFinished);
        leg.Play(animationDeadLegName, looping: false);
        leg.Get<LayerBehaviour>()?.SetLayer(Layer.LayerName.DecalsSorted); // it is flat now: nobody beside it is behind it
        GoToNextState();
    }

    private void OnHeadEvent(string text)
    {
        headAnimator.animationEvent.Remove(OnHeadEvent);
        if (text != HitEvent) return;
        Strike(headAnimator);
        shakeParameters.Shake(Transform.Position);
    }

    private void OnHeadFinished(string move, int index)
    {
        if (move != animationHeadState3Name) return;
        headAnimator.animationFinishedEvent.Remove(OnHeadFinished);
        GoToNextState();
    }

    /// <summary>The player has to see it, whatever is in front of it.</summary>
    private void BeginFall(ExoSkeletonAnimator part)
    {
        part.Get<SeenThroughPanelsScript>()?.Enabled = true;
        MarkPlace();
    }

    private void MarkPlace()
    {
        var place = FindPlace();
        if (warning != null || place == null || caveDamage.maxDamage == 0) return;
        warning = PoolManager.Spawn(warningTemplate)?.Get<ProjectileWarningDecal>();
        if (warning == null) return;
        warning.ShowWarning(place.Transform.Position.X, place.Transform.Position.Y);
        EventPlaceMarked.Raise(currentState);
    }

    private SceneObject? FindPlace() => damagePositionList.Count < currentState ? null : damagePositionList[currentState - 1];

    private void Strike(ExoSkeletonAnimator part)
    {
        part.Get<SeenThroughPanelsScript>()?.Enabled = false;
        if (warning != null) warning.HideWarning();
        warning = null;
        var place = FindPlace();
        if (place == null) return;
        Utils.DoDamage(Object, place.Transform.Position, new DamageParameter { damage = caveDamage, targetPlayers = everybody });
    }
}
