using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// What the HUD tells the player: cards to click, a highlighted button, and how to get the hero back.
public sealed partial class TriggerLogicStage1
{
    private const string BesideCards = "TutorialTapHereReference";

    private const float PickupCardDelay = 1.7f, DeployHintDelay = 1, CardHintTime = 10; // seconds

    /// <summary>Shown beside the first card, to say that it can be clicked.</summary>
    public Template? tapHelperTemplate;

    private SceneObject? _tapHelper;
    private QuickMenuManagerBehaviour? quickMenuNewDeployManager; // the last menu with a highlighted button
    private readonly HeroDeployHint deployHint = new();
    private bool firstNotification = true;

    /// <summary>Shows an explanation card after some seconds. For the first card, a hint says that it can be clicked.</summary>
    private void ShowNotification(string key, float delay)
    {
        NotificationsManager!.ShowNotification(key, delay);
        if (!firstNotification) return;
        firstNotification = false;
        Work.Start(this, PointAtFirstCard());
    }

    private IEnumerator<Wait> PointAtFirstCard()
    {
        var hud = UniqueGameObjects.GetGameHud();
        var place = hud == null ? null : hud.Transform.FindInHierarchy(BesideCards);
        if (tapHelperTemplate == null || place == null)
        {
            Log.Error($"Nothing says that cards can be clicked: {(place == null ? $"the HUD has no \"{BesideCards}\"" : $"{nameof(tapHelperTemplate)} isn't set")}", this);
            yield break;
        }
        // Players who already know the explanation get no card. Once the squad has left the base, the player has to fight, not to read.
        yield return Wait.While(() => !playerDrag && SceneObject.FindFirst<SecondaryNotificationViewScript>() is not { CanBeClicked: true });
        if (playerDrag) yield break;
        _tapHelper = PoolManager.Spawn(tapHelperTemplate);
        if (_tapHelper == null) yield break;
        _tapHelper.SetParent(place.Object, worldPositionStays: false);
        NotificationsManager!.OnHideNotificationEvent.Add(OnCardRead);
        yield return Wait.Seconds(CardHintTime);
        DestroyTapHelper();
    }

    private void OnCardRead(string read)
    {
        DestroyTapHelper();
        ShowWay(); // what the card was about
    }

    private void DestroyTapHelper()
    {
        NotificationsManager!.OnHideNotificationEvent.Remove(OnCardRead);
        if (_tapHelper != null) PoolManager.ReturnToPoolOrDestroy(_tapHelper);
        _tapHelper = null;
    }

    /// <summary>The player has captured the command point.</summary>
    private void ShowPickupNotification() => Work.Call(this, PickupCardDelay, () =>
    {
        ShowNotification("pickup", 0);
        Work.Call(this, DeployHintDelay, () => RefreshDeployHint(gameBackgroundTouch == null ? null : gameBackgroundTouch.Selected));
    });

    /// <summary>The player has captured the crystals.</summary>
    private void ShowEnergyNotification()
    {
        ShowNotification("energy", 0);
        primaryMission.MarkObjectiveDone(objectiveCaptureCheckpoint);
        UniqueGameObjects.GetResourcesView()?.SetEnergyHighlightedMode(true);
    }

    /// <summary>Highlights the army's button in the menu of squad families, and then the rangers' button. Both are the first in their menu.</summary>
    private void HighlightRangers(QuickMenuManagerBehaviour menu)
    {
        if (menu.QuickMenu is not QuickMenuNewDeployBehaviour) return;
        if (quickMenuNewDeployManager != null) quickMenuNewDeployManager.SetButtonHighlighted(0, false);
        quickMenuNewDeployManager = menu;
        menu.SetButtonHighlighted(0, IsDeployWanted);
    }

    /// <summary>After the hero has died, the player learns how to call him again.</summary>
    private void HeroDeployTutorialLogic()
    {
        if (heroSquad == null || heroPortrait == null) return;
        player!.EventSquadDeployed.Add(squad =>
        {
            if (squad == heroSquad && deployHint.Dismiss()) HideSquadDeployHint();
        });
        if (heroSquad.GetHeroUnit() is { Exists: true } hero && hero.Get<RespawnActionScript>() is { } respawn)
            respawn.EventRespawned.Add(_ => deployHint.Show(heroPortrait!));
    }
}
