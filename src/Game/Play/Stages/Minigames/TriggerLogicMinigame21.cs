using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Five paths lead to a stone hand that must not break. The story says what the hand does in the meantime.</summary>
public sealed class TriggerLogicMinigame21 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Hand = "SpecialHand";
    [NameOf("text")] private const string Flags = "MINIGAME_21_FLAGS", Photo = "MINIGAME_21_PHOTO", Last = "MINIGAME_21_LAST";
    [NameOf("text")] private const string Known = "MINIGAME_21_KNOWN", Struck = "MINIGAME_21_STRUCK";

    private const float DefeatDelay = 3; // seconds

    private HealthBehaviour hand = null!;

    public void ExplainFlags() => StageHint.Show(this, Flags);

    public void AskForPhoto() => StageHint.Show(this, Photo);

    public void AnnounceLast() => StageHint.Show(this, Last);

    public void RecogniseHand() => StageHint.Show(this, Known);

    /// <summary>Somebody has seen the fist, and says so at once.</summary>
    public void Marvel() => StageHint.LetSoldierSpeak(Struck);

    /// <summary>The hand can't break anymore.</summary>
    public void SaveHand()
    {
        SecureVictory();
        hand.invulnerable = true;
    }

    /// <summary>The hand doesn't reach everybody, but nobody cheers under fire.</summary>
    public void Cheer()
    {
        GenericLogic.KillAllLeftoverEnemies();
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
    }

    protected override void Init()
    {
        base.Init();
        ShowAll();
        hand = SceneObject.Find(Hand)!.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(hand);
        CreateDefeatConditionForObject(hand, DefeatDelay);
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        ShowHealth(0, hand);
        CountAttacks(0);
    }
}
