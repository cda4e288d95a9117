using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>
/// His mood. While he is happy, his drones heal. While he is angry, they shoot, and so does his steel arm. He drinks to change his mood.
/// </summary>
public sealed class HeroDrDiradTransformationBehaviour : TransformingHeroPowerBehaviour, TauntsDelegate
{
    // The beginnings of his voice lines' names. The lines on his arrival are the same for both moods.
    private const string HappyVoice = "ArmyHeroDrDiradHappy", SadVoice = "ArmyHeroDrDiradSad";

    [NameOf("clip")] public string specialClipSwitchToAngryName = "";
    [NameOf("clip")] public string specialClipSwitchToHappyName = "";
    public HeroDrDiradRangeAttackBehaviour happyAttack = null!;
    public HeroDrDiradRangeAttackBehaviour sadAttack = null!;
    public HeroDrDiradDroneControllerBehaviour droneControllerScript = null!;

    /// <summary>Played when he gets angry.</summary>
    [NameOf("sound")] public string soundSadName = "";

    /// <summary>Played at every change.</summary>
    [NameOf("sound")] public string soundStaticName = "";

    private TauntsDelegate happyDiradTauntDelegate = null!, sadDiradTauntDelegate = null!, commonDiradTauntDelegate = null!;
    private AudioHandlerSoundGroup soundSad = null!, soundStatic = null!;

    /// <summary>Raised with true for the happy mood.</summary>
    public Event<bool> eventChangedMood { get; } = new();

    protected override int FirstLayer => 1;
    protected override int SecondLayer => 2;

    private TauntsDelegate Voice => IsHappy() ? happyDiradTauntDelegate : sadDiradTauntDelegate;

    public bool IsHappy() => !HasSecondLook;

    public void SetHappy() => SetLook(second: false);

    public void SetSad() => SetLook(second: true);

    public override void PlaySound()
    {
        soundStatic.Play(Transform);
        if (IsHappy()) soundSad.Play(Transform);
        else base.PlaySound();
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

    protected override (string ToSecond, string ToFirst) GetClipNames() => (specialClipSwitchToAngryName, specialClipSwitchToHappyName);

    protected override void OnCreate()
    {
        base.OnCreate();
        happyDiradTauntDelegate = new TauntsDelegateImpl(Transform).ConfigureHeroSquad(HappyVoice);
        sadDiradTauntDelegate = new TauntsDelegateImpl(Transform).ConfigureHeroSquad(SadVoice);
        commonDiradTauntDelegate = new TauntsDelegateImpl(Transform).ConfigureHeroSquad(Get<HeroUnitScript>()!.heroName);
        (soundSad, soundStatic) = (new AudioHandlerSoundGroup(soundSadName), new AudioHandlerSoundGroup(soundStaticName));
    }

    protected override void ChooseAttack()
    {
        happyAttack.Enabled = happyAttack.reload.Enabled = IsHappy();
        sadAttack.Enabled = sadAttack.reload.Enabled = !IsHappy();
    }

    protected override void OnChanged()
    {
        eventChangedMood.Raise(IsHappy());
        droneControllerScript.TransformDrones();
    }
}
