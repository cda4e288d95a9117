using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Bosses;

/// <summary>What the hero, the Rarozira and the boss of the Raad say to each other at one of his places.</summary>
public sealed class RaadBossPositionDialogsScript : Component
{
    public UnitDialog bossDialog = null!;
    public UnitDialog heroDialog = null!;
    public UnitDialog specialUnitDialog = null!;

    // From the speaker to the speech bubble, in world units.
    public Vector2 bossDialogOffset = new(180, 180);
    public Vector2 heroDialogOffset = new(110, 50);
    public Vector2 specialUnitDialogOffset = new(80, 100);

    /// <summary>A <see cref="SpecialStage21Configuration"/>. If it isn't set, no one says anything.</summary>
    public TextAsset? dialogsConfigurationTextAsset;

    /// <summary>Seconds of silence after each line.</summary>
    public float hideDialogDelay = 0.25f;

    private readonly Conversation conversation;
    private SpecialStage21DialogSecuence? selectedSecuence;
    private Camera? worldCamera;

    public RaadBossPositionDialogsScript() => conversation = new Conversation(this);

    /// <summary>True while someone is speaking, or has only just finished.</summary>
    public bool IsShowingDialog() => conversation.IsGoingOn;

    /// <summary>Attaches the speech bubbles to the speakers.</summary>
    public void ConfigurePositions(SceneObject heroUnit, SceneObject specialUnit, SceneObject boss)
    {
        Attach(heroDialog, heroUnit, heroDialogOffset + heroUnit.Get<TargetableBehaviour>()!.targetPoint);
        Attach(specialUnitDialog, specialUnit, specialUnitDialogOffset);
        Attach(bossDialog, boss, bossDialogOffset);
    }

    public void ShowBossDialog(int index) => Show(bossDialog, selectedSecuence?.bossDialogs, index);

    /// <summary>While he is dead or at home, he is silent.</summary>
    public void ShowHeroDialog(int index)
    {
        var squad = UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player ? player.GetMainHeroSquad() : null;
        if (squad != null && (!squad.Object.ActiveInScene || squad.GetHeroUnit() is { Exists: true } hero && !hero.Get<HealthBehaviour>()!.IsAlive())) return;
        Show(heroDialog, selectedSecuence?.heroDialogs, index);
    }

    /// <summary>Once she is dead, she is silent.</summary>
    public void ShowSpecialUnitDialog(int index)
    {
        if (RaadBossStage.FindRarozira() is { Exists: true } rarozira && !rarozira.IsAlive()) return;
        Show(specialUnitDialog, selectedSecuence?.specialUnitDialogs, index);
    }

    /// <summary>In a close-up, large speakers need more room: moves the speech bubbles to this component's own offsets, at the current zoom.</summary>
    public void MakeRoomForSpeakers()
    {
        Place(bossDialog, bossDialogOffset);
        Place(specialUnitDialog, specialUnitDialogOffset);
    }

    public void HideHeroDialog() => conversation.Hide(heroDialog);
    public void HideBossDialog() => conversation.Hide(bossDialog);
    public void HideSpecialUnitDialog() => conversation.Hide(specialUnitDialog);

    protected override void OnCreate()
    {
        if (dialogsConfigurationTextAsset == null) return;
        var hero = GameManager.GetInstance().GetHeroesManager().GetSelectedHeroKey();
        selectedSecuence = SpecialStage21Configuration.Read(dialogsConfigurationTextAsset).Choose(hero);
    }

    /// <summary>Otherwise the speech bubbles would stay.</summary>
    protected override void OnDisable() => conversation.HideAll();

    private void Attach(UnitDialog dialog, SceneObject speaker, Vector2 offset)
    {
        Place(dialog, offset);
        dialog.SetTarget(speaker.Transform);
    }

    private void Place(UnitDialog dialog, Vector2 offset)
    {
        if (worldCamera == null) worldCamera = UniqueGameObjects.GetWorldCamera()!;
        dialog.SetPositionOffset(worldCamera.WorldToScreen(offset) - worldCamera.WorldToScreen(Vector2.Zero));
    }

    private void Show(UnitDialog dialog, SpecialStage21UnitDialog[]? lines, int index)
    {
        if (lines is not { Length: > 0 }) return; // there is nothing to say
        conversation.Say(dialog, lines[index].key, lines[index].duration, hideDialogDelay);
    }
}
