using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

// While the hero waits off the field, a deploy button replaces his portrait. When it is pressed, the portrait becomes the battle's selection,
// and the next click on the ground sets his landing place.
public sealed partial class HeroPortraitUIPortraitScript : SelectedObjectCheckInterface, AimedPower
{
    private const float NearBase = 20; // in mesh units

    /// <summary>Without these buttons, he can't be recalled or deployed again.</summary>
    public Button? deployButton, deployCancelButton;

    /// <summary>Hidden while the deploy button is shown.</summary>
    public SceneObject portrait = null!;

    private GameBackgroundTouchBehaviour? _gameBackground;
    private ScreenTouchBehaviour? screenTouch;
    private HeroPortraitUIDeployScript? deployButtonScript;
    private IAchievement? achievementDeploy;
    private bool wasRefused;

    /// <summary>Raised when the next click sets his landing place, and when it no longer does.</summary>
    public Event EventHeroPortraitSelected { get; } = new();
    public Event EventHeroPortraitUnselected { get; } = new();

    string AimedPower.PowerKey => "";

    private static ArmyPlayerController? Player => UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;

    /// <summary>Nothing else can be selected until he has landed or the deployment is canceled.</summary>
    public bool CanSelect(SceneObject o) => false;

    public bool IsDeploySelected() => _gameBackground != null && _gameBackground.IsSelectedObject(Object);

    bool ArmedPower.IsArmed() => IsDeploySelected();

    bool ArmedPower.WasRefused => wasRefused;

    bool AimedPower.CanInvokeOnTerrain(Vector2 place) => Player is { Exists: true } player && player.CanDeployHero(GetGround(place));

    /// <summary>Called by the deploy button. Pressing it again cancels the deployment.</summary>
    public void OnDeploySelected()
    {
        soundSelect.Play(Transform);
        if (_gameBackground == null) return;
        if (IsDeploySelected())
        {
            OnDeployCancel();
            return;
        }
        wasRefused = false;
        _gameBackground.SetSelected(Object, this, isGuiElement: true);
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Add(HandleScreenTouch);
        ShowAiming(true);
        EventHeroPortraitSelected.Raise();
    }

    public void OnDeployCancel()
    {
        if (IsDeploySelected()) _gameBackground!.UnselectObject(); // this notifies the portrait too
    }

    /// <summary>If he can't land there, the player is told why and can try again.</summary>
    public void ValidatePositionAndDeployHero(Vector2 position)
    {
        if (heroSquad == null || Player is not { Exists: true } player) return;
        position = GetGround(position);
        wasRefused = !player.CanDeployHero(position);
        if (wasRefused)
        {
            player.ShowErrorFeedback(position, Refusals.OfLanding(player, position));
            soundNegative.Play(Transform);
            return;
        }
        var free = RoomBesideSquads.Find(heroSquad, position);
        if (player.CanDeployHero(free)) position = free;
        achievementDeploy?.IncrementProgress(1);
        player.ShowTapFeedback(position);
        DeployHero(position);
    }

    public void DeployHero(Vector2 position)
    {
        if (Player is not { Exists: true } player) return;
        player.DeployMainHero(position);
        ShowDeploy(false);
        OnDeployCancel();
    }

    private void CreateDeploy()
    {
        _gameBackground = UniqueGameObjects.GetGameBackgroundTouch();
        if (_gameBackground != null) _gameBackground.EventSelectedGameObjectChanged.Add(HandleSelectionChanged);
        screenTouch = SceneObject.FindFirst<ScreenTouchBehaviour>();
        achievementDeploy = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_DEPLOY_HERO);
        if (deployButton == null) return;
        deployButton.Clicked.Add(OnDeploySelected);
        if (deployCancelButton != null) deployCancelButton.Clicked.Add(OnDeployCancel);
        deployButtonScript = deployButton.Get<HeroPortraitUIDeployScript>();
        if (deployButtonScript != null) deployButtonScript.Init();
        ShowDeploy(false);
    }

    private void OnHeroRecalled(SceneObject hero) => ShowDeploy(true);

    private void OnHeroRespawned(SceneObject hero)
    {
        ShowAlive(true);
        ShowDeploy(true);
        // Without a position, because the portrait isn't in the world and the camera's distance must not make it quieter.
        if (BattleNotices.CanPlayerAct) soundReady.Play();
        if (DebugSettings.AUTODEPLOYHERO_NEARBASE) DeployNearBase();
    }

    private void ShowDeploy(bool shown)
    {
        if (deployButton == null) return;
        deployButton.Object.SetActive(shown);
        portrait.SetActive(!shown);
        ShowAiming(false);
    }

    private void ShowAiming(bool isAiming)
    {
        if (deployCancelButton != null) deployCancelButton.Object.SetActive(isAiming);
        if (deployButtonScript == null) return;
        if (isAiming) deployButtonScript.Select();
        else deployButtonScript.Unselect();
    }

    private Vector2 GetGround(Vector2 position) => NavMesh2dUtils.AdjustsPositionToWorld(
        position, NavMesh2dUtils.NAV_HERODEPLOY_ADJUST_DEFAULT_DISTANCE, heroSquad == null ? NavMeshAreaMasks.Walkable : heroSquad.GetNavMovementMask());

    private void HandleSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection == Object || !IsDeploySelected()) return;
        if (screenTouch != null) screenTouch.screenTouchEventHandler.Remove(HandleScreenTouch);
        ShowAiming(false);
        EventHeroPortraitUnselected.Raise();
    }

    private void HandleScreenTouch(Vector2 position, KelvTouch touch) => ValidatePositionAndDeployHero(position);

    private void DeployNearBase()
    {
        var refineries = new List<TargetableBehaviour>();
        GenericLogic.CollectPlayerRefineries(Players.PLAYER_0, refineries);
        var from = heroSquad!.Transform.Position.ToVector2();
        var nearest = refineries.MinBy(refinery => Vector2.DistanceSquared(refinery.GetPosition(), from));
        if (nearest != null)
            DeployHero(NavMesh2dUtils.AdjustsPositionToWorld(nearest.GetPosition(), NearBase, heroSquad.GetNavMovementMask()));
    }
}
