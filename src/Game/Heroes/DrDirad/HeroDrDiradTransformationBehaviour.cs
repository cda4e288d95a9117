using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// His mood. Happy, his drones heal; angry, they shoot, and so does his steel arm. He drinks to change it: interrupted, he has drunk
/// all the same. Home or fallen, he is happy again.
/// </summary>
public class HeroDrDiradTransformationBehaviour : HeroPowerBehaviour, TauntsDelegate, HeroEvents, Poolable
{
    // With which the names of his answers begin. What he says on arrival is common to both.
    private const string HappyVoice = "ArmyHeroDrDiradHappy", SadVoice = "ArmyHeroDrDiradSad";

    private const int HappyLayer = 1, SadLayer = 2; // 0 is what both looks share

    [NameOf("clip")] public string specialClipSwitchToAngryName = "";
    [NameOf("clip")] public string specialClipSwitchToHappyName = "";
    public HeroDrDiradRangeAttackBehaviour happyAttack = null!;
    public HeroDrDiradRangeAttackBehaviour sadAttack = null!;
    public HeroDrDiradDroneControllerBehaviour droneControllerScript = null!;

    /// <summary>When he gets angry.</summary>
    [NameOf("sound")] public string soundSadName = "";

    /// <summary>At every change.</summary>
    [NameOf("sound")] public string soundStaticName = "";

    private Sprite2dSpriteAnimatorByLayers animator = null!; // all these from its creation on
    private TargetableBehaviour targetable = null!;
    private Clip specialClipSwitchToAngry = null!, specialClipSwitchToHappy = null!;
    private TauntsDelegate happyDiradTauntDelegate = null!, sadDiradTauntDelegate = null!, commonDiradTauntDelegate = null!;
    private AudioHandlerSoundGroup soundSad = null!, soundStatic = null!;
    private ActionsBehaviour? actions;
    private bool isHappy = true;
    private bool isTransforming;

    /// <summary>True for the happy one.</summary>
    public Event<bool> eventChangedMood { get; } = new();

    private Clip Change => isHappy ? specialClipSwitchToAngry : specialClipSwitchToHappy;

    private TauntsDelegate Voice => isHappy ? happyDiradTauntDelegate : sadDiradTauntDelegate;

    public bool IsHappy() => isHappy;

    public void SetHappy() => SetMood(happy: true);

    public void SetSad() => SetMood(happy: false);

    public override bool CanInvoke() => targetable.IsAlive() && !isTransforming && base.CanInvoke();

    public override bool InvokeSpecial(HeroPowerHandler? handler)
    {
        base.InvokeSpecial(handler);
        isTransforming = targetable.IsActiveAndEnabled && targetable.IsAlive();
        Perform(animator, isTransforming ? Change : null);
        return true;
    }

    public override void PlaySound()
    {
        soundStatic.Play(Transform);
        if (isHappy) soundSad.Play(Transform);
        else base.PlaySound();
    }

    public override void EndPower()
    {
        base.EndPower();
        SetHappy();
    }

    public void PlayMoveTaunt() => Voice.PlayMoveTaunt();
    public void PlayAnnoyingSound() => Voice.PlayAnnoyingSound();
    public void PlayMultipleSelectionTauntSound() => Voice.PlayMultipleSelectionTauntSound();
    public void PlaySelectTauntSound() => Voice.PlaySelectTauntSound();
    public void PlayDeploy() => commonDiradTauntDelegate.PlayDeploy();
    public void PlayDelayOnDeployTauntSound() => commonDiradTauntDelegate.PlayDelayOnDeployTauntSound();
    public void PlayDismiss() { }
    public void PlayUgradeOne() { }
    public void PlayUgradeTwo() { }
    public void PlaySwap() { }

    public void OnHeroDeploy()
    {
        animator.GetLayerSprite(HappyLayer).Object.SetActive(true);
        animator.GetLayerSprite(SadLayer).Object.SetActive(true);
    }

    public void OnHeroDeployCompleted() { }

    public void OnHeroRecall() { }

    /// <summary>A pooled object begins as its template says, with both of his attacks.</summary>
    public void OnSpawned() => SetHappy();

    public void OnPooled() { }

    protected override void OnCreate()
    {
        animator = GetInChildren<Sprite2dSpriteAnimatorByLayers>()!;
        targetable = Get<TargetableBehaviour>()!;
        actions = Get<ActionsBehaviour>();
        specialClipSwitchToAngry = SpriteCache.Instance.GetAnimation(specialClipSwitchToAngryName);
        specialClipSwitchToHappy = SpriteCache.Instance.GetAnimation(specialClipSwitchToHappyName);
        happyDiradTauntDelegate = new TauntsDelegateImpl(Transform).ConfigureHeroSquad(HappyVoice);
        sadDiradTauntDelegate = new TauntsDelegateImpl(Transform).ConfigureHeroSquad(SadVoice);
        commonDiradTauntDelegate = new TauntsDelegateImpl(Transform).ConfigureHeroSquad(Get<HeroUnitScript>()!.heroName);
        (soundSad, soundStatic) = (new AudioHandlerSoundGroup(soundSadName), new AudioHandlerSoundGroup(soundStaticName));
    }

    protected override void OnAssembled()
    {
        // Only a clip makes the layers.
        animator.PlayFromFrame(specialClipSwitchToAngry, 0);
        animator.Stop();
        SetMood(isHappy);
    }

    protected override void OnPhysicsStep()
    {
        if (isTransforming && !animator.IsPlaying(Change)) SetMood(!isHappy);
        base.OnPhysicsStep();
    }

    /// <summary>Who is beamed in is shown with all his layers.</summary>
    protected override void OnLateFrame()
    {
        var other = isHappy ? SadLayer : HappyLayer;
        if (animator.IsLayerActive(other)) animator.SetLayerActive(other, false);
    }

    private void SetMood(bool happy)
    {
        (isHappy, isTransforming) = (happy, false);
        animator.SetLayerActive(HappyLayer, happy);
        animator.SetLayerActive(SadLayer, !happy);
        happyAttack.Enabled = happyAttack.reload.Enabled = happy;
        sadAttack.Enabled = sadAttack.reload.Enabled = !happy;
        if (actions != null) actions.ReloadActions(); // it leaves out who is disabled
        eventChangedMood.Raise(happy);
        droneControllerScript.TransformDrones();
    }
}
