using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>
/// Gives orders to the player's squads, and knows which of them are selected as a group. A single squad is selected directly: the scene's
/// selection is then that squad, and this control has no group.
/// </summary>
public partial class UnitMovementControllerTouchBehaviour : TouchBehaviour
{
    // Where the other squads go, relative to the first. Further squads repeat the same pattern farther out.
    private static readonly Vector2[] places = [new(-45, -45), new(45, -45), new(-45, 45), new(0, 60), new(0, -60), new(60, 0), new(-60, 0)];

    /// <summary>The number of the player whose squads are sent.</summary>
    public int player;

    public Camera? theCamera;

    /// <summary>The name of the camera's object, used if no camera is set. If this is empty too, the world's camera is used.</summary>
    public string cameraName = "";

    /// <summary>Shown under the finger during a drag.</summary>
    public SceneObject? marker;

    protected SquadBehaviour? selectedSquad;
    protected GameBackgroundTouchBehaviour? gameBackgroundTouchBehaviour;
    protected CameraScrollBehaviour? cameraScroll;
    protected World? world;

    private readonly List<GroupMarch> marches = [];
    private readonly GatheringPlace gathering = new();
    private readonly List<SquadBehaviour> sent = [];    // by the current order
    private readonly List<SquadBehaviour> leaving = []; // those that the current order hasn't sent yet

    public SquadBehaviour? GetSelectedSquad() => selectedSquad;

    public virtual SceneObject? GetCurrentMovingSquad() => selectedSquad == null ? null : selectedSquad.Object;

    /// <summary>The squad that a click at this point selects.</summary>
    public SquadBehaviour? GetNearestSelectable(Vector2 point) =>
        world == null || theCamera == null ? null : PointedAt.ForSelection(world, player, point, theCamera).Squad;

    /// <summary>Sends the main squad to a place, and all squads selected with it to places around it.</summary>
    public void MoveTo(Vector2 point, bool showFeedback)
    {
        ClearDeathSquadsFromSelection();
        if (selectedSquad == null) return;
        gathering.Forget();
        var avoidsDanger = !showFeedback || world == null || !world.IsDangerous(point); // only somebody who clicks on a trap wants his soldiers there
        if (multipleSquadsSelection.Count == 0)
        {
            if (SetsOut(selectedSquad)) Send(selectedSquad, point, point, showFeedback, avoidsDanger);
            selectedSquad.PlayMoveTauntSound();
            return;
        }
        if (DebugStaticGeneralConfiguration.DistributeMultipleSelectionFormation) DistributeSquadOffsets(selectedSquad);
        var main = squadPositions[Math.Max(0, multipleSquadsSelection.IndexOf(selectedSquad))];
        sent.Clear();
        foreach (var squad in multipleSquadsSelection)
            if (SetsOut(squad)) leaving.Add(squad);
        for (var i = 0; i < multipleSquadsSelection.Count; i++)
        {
            var squad = multipleSquadsSelection[i];
            if (!leaving.Remove(squad)) continue;
            Send(squad, point, point - (main - squadPositions[i]), showFeedback, avoidsDanger);
            sent.Add(squad);
        }
        marches.Add(new GroupMarch(sent));
        PlayVoice();
    }

    /// <summary>False for squads that don't take part in the current order, or already stand where they can carry it out.</summary>
    protected virtual bool SetsOut(SquadBehaviour squad) => true;

    public static Vector2 AdjustPositionToWorld(SquadBehaviour squad, Vector2 destination) => squad.FindFooting(
        NavMesh2dUtils.AdjustsPositionToWorld(destination, NavMesh2dUtils.NAV_SQUADS_ADJUST_DEFAULT_DISTANCE, squad.GetNavMovementMask()));

    public override bool BeginTouch(KelvTouch touch)
    {
        if (cameraScroll != null) cameraScroll.CancelCurrentTweenMovement();
        return false;
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (marker != null) marker.SetActive(false);
        if (cameraScroll != null) cameraScroll.Enabled = true;
    }

    public override bool SwallowTouches() => false;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (world == null) world = UniqueGameObjects.GetWorld();
        if (cameraScroll == null) cameraScroll = UniqueGameObjects.GetScrollManager();
        if (theCamera == null) theCamera = cameraName.Length > 0 ? GameObjectExtensions.Find<Camera>(cameraName) : UniqueGameObjects.GetWorldCamera();
        if (gameBackgroundTouchBehaviour == null) gameBackgroundTouchBehaviour = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackgroundTouchBehaviour != null) gameBackgroundTouchBehaviour.EventSelectedGameObjectChanged.Add(OnGameBackgroundChanged);
        if (marker != null) marker.SetActive(false);
    }

    protected override void OnDisable()
    {
        if (gameBackgroundTouchBehaviour != null) gameBackgroundTouchBehaviour.EventSelectedGameObjectChanged.Remove(OnGameBackgroundChanged);
    }

    protected override void OnPhysicsStep() => marches.RemoveAll(static march => !march.Continue());

    protected virtual void OnGameBackgroundChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection) { }

    /// <summary>In a group, the hero answers for everyone. A single squad answers for itself.</summary>
    private void PlayVoice()
    {
        var hero = multipleSquadsSelection.Count > 1 ? multipleSquadsSelection.Find(static squad => squad is HeroSquadBehaviour) as HeroSquadBehaviour : null;
        if (hero != null) hero.PlayMultipleSelectionTauntSound();
        else multipleSquadsSelection[0].PlayMoveTauntSound();
    }

    private void Send(SquadBehaviour squad, Vector2 clicked, Vector2 place, bool showFeedback, bool avoidsDanger)
    {
        place = AdjustPositionToWorld(squad, place);
        var nearSide = gathering.Find(squad, place);
        // An attack has no flag, because the player only chose the enemy.
        squad.ChangeSquadPosition(RoomBesideSquads.Find(squad, nearSide ?? place, leaving, avoidsDanger), showFeedback);
        if (nearSide != null && (!showFeedback || GatheringPlace.IsBeyond(squad, clicked))) squad.Delay(place);
    }

    private void DistributeSquadOffsets(SquadBehaviour main)
    {
        var centre = main.Transform.Position.ToVector2();
        for (int i = 0, other = 0; i < multipleSquadsSelection.Count; i++)
        {
            squadPositions[i] = centre;
            if (multipleSquadsSelection[i] == main) continue;
            var offset = places[other % places.Length] * (1 + other / places.Length);
            squadPositions[i] += offset with { Y = offset.Y * Utils.RANGE_MULTIPLIER };
            other++;
        }
    }
}
