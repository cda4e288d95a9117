using System.IO;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The operations for the films around Clerk Zero: the last free Ascendii walks up to him, they argue, he shows what he does with his
/// staff, and in the end four thinkers leave their jars.
/// </summary>
public sealed class SpecialLastAscendiiController : Component
{
    [NameOf("clip")] private const string LooksUp = "stage_14_cinematic_ascendii_back";

    private static TalkChoice talks = new(); // outlives the battle, so that the next one brings a different conversation

    private static SpecialStage14DialogSecuence? heard; // also while the battle is started over, because her last words belong to it

    /// <summary>A <see cref="SpecialStage14Configuration"/>. If it isn't set, no one says anything.</summary>
    public TextAsset? dialogsConfigurationTextAsset;

    /// <summary>Speech bubbles that follow their speaker.</summary>
    public UnitDialog dialog = null!, bossDialog = null!;

    /// <summary>Seconds of silence after each line.</summary>
    public float hideDialogDelay = 0.25f;

    /// <summary>The last Ascendii. She has an <see cref="IdleBehaviour"/>.</summary>
    public SceneObject ascendii = null!;

    public SpriteAnimator ascendiiAnimator = null!;
    public ChangeRallyPointBehaviourBase changeRallyPoint = null!;

    /// <summary>Where she walks.</summary>
    public SceneObject movePosition1 = null!;

    public CinematicsCameraController cameraController = null!;

    /// <summary>The camera follows it while she walks.</summary>
    public SceneObject cameraAttach = null!;

    public EnemyPeripheralBossModel bossModel = null!;
    public EnemyPeripheralBossEyeModel? bossEyeModel;

    /// <summary>The minions that he can sacrifice, and where each of them goes to burst.</summary>
    public EnemyPeripheralBossMinionController[] minions = [];
    public SceneObject[] minionTargetPositions = [];

    public FixedUnitVisionScript gameVision = null!;

    private readonly Conversation conversation;
    private SpecialStage14DialogSecuence? selectedSecuence;
    private CapsulesController? capsulesController;

    static SpecialLastAscendiiController() => GameLoop.OnReset(static () => (talks, heard) = (new TalkChoice(), null));

    public SpecialLastAscendiiController() => conversation = new Conversation(this);

    /// <summary>True if the player has heard them before he started over. He doesn't want to hear it all again.</summary>
    public bool WasHeard() => heard != null;

    /// <summary>True while someone is speaking, or has only just finished.</summary>
    public bool IsShowingDialog() => conversation.IsGoingOn;

    public void ShowAscendiiDialog(int dialogIndex) => Say(dialog, selectedSecuence?.specialUnitDialogs, dialogIndex);

    public void HideAscendiiDialog() => conversation.Hide(dialog);

    public void ShowBossDialog(int dialogIndex)
    {
        if (bossEyeModel != null) bossEyeModel.Taunt();
        Say(bossDialog, selectedSecuence?.bossDialogs, dialogIndex);
        if (dialogIndex == selectedSecuence?.bossDialogs.Length - 1) heard = selectedSecuence;
    }

    public void HideBossDialog() => conversation.Hide(bossDialog);

    public void FadeInGameVision(float time)
    {
        gameVision.Object.SetActive(true);
        gameVision.FadeIn(time);
    }

    /// <summary>The minion dives immediately.</summary>
    public void SacrificeMinion(int minionIndex) => minions[minionIndex].Sacrifice(minionTargetPositions[minionIndex].Transform.Position, 0);

    /// <summary>Clerk Zero arrives, and she looks up at him.</summary>
    public void RunBossEnter()
    {
        bossModel.CinematicStart();
        var clip = SpriteCache.Instance.GetAnimation(LooksUp);
        ascendiiAnimator.Play(clip);
        ascendii.Get<IdleBehaviour>()!.SetIdleClip(clip);
    }

    public void MoveToPosition()
    {
        changeRallyPoint.ChangeRallyPoint(movePosition1.Transform.Position.ToVector2(), showFeedback: false);
        cameraController.StartFollowingObject(cameraAttach);
    }

    /// <summary>The camera is free again.</summary>
    public void StopFollowingAscendii()
    {
        cameraController.StopFollowingObject();
        cameraController.Object.SetActive(false);
    }

    public void HideCapsules() => SetVisibleCapsules(hide: true);

    public void ShowCapsules()
    {
        if (capsulesController != null) capsulesController.EventTeleportOut.Add(HandleTeleportOutEvent);
        SetVisibleCapsules(hide: false);
    }

    protected override void OnCreate()
    {
        capsulesController = SceneObject.FindFirst<CapsulesController>();
        dialog.SetTarget(ascendii.Transform);
        bossDialog.SetTarget(bossModel.Transform);
        if (dialogsConfigurationTextAsset == null) return;
        try
        {
            var all = SpecialStage14Configuration.Read(dialogsConfigurationTextAsset).randomDialogs;
            if (!GameSceneScript.GetInstance().IsRestart) heard = null;
            if (all.Length > 0) selectedSecuence = heard ?? all[talks.Take(all.Length)];
        }
        catch (InvalidDataException mistake) { Log.Error(mistake.Message, this); }
    }

    /// <summary>Otherwise their speech bubbles would stay.</summary>
    protected override void OnDisable() => conversation.HideAll();

    private static void HandleTeleportOutEvent() => PlaylistHandlerSoundGroup.FadeOutCurrentSong(0);

    private void Say(UnitDialog speaker, SpecialStage14UnitDialog[]? lines, int index)
    {
        if (lines == null) return; // the conversation couldn't be read
        conversation.Say(speaker, lines[index].key, lines[index].duration, hideDialogDelay);
    }

    private void SetVisibleCapsules(bool hide)
    {
        if (capsulesController != null) capsulesController.SetVisibleCapsules(hide);
        else Log.Error("There are no jars in this scene", this);
    }
}
