using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>The stairs of the tenth stage with only the hero. He can't be called home, and he doesn't come back if he dies.</summary>
public sealed class TriggerLogicModo05 : TriggerLogicCampaign
{
    [NameOf("text")] private const string Stay = "MODE_5_STAY", UseFire = "MODE_5_USE_FIRE", SecondCrowd = "MODE_5_SECOND_CROWD";
    [NameOf("object")] private const string OnHisHeels = "On his heels";

    private const float SelectionDelay = 1, DefeatDelay = 2; // seconds

    /// <summary>The last switch turns off the machines. Otherwise it would look as if they had killed the hero when he is beamed home.</summary>
    public void SwitchMachinesOff()
    {
        if (!SecureVictory()) return;
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        GenericLogic.KillAllLeftoverEnemies();
    }

    public void TeleportAll() => GenericLogic.TeleportEveryOne();

    /// <summary>A ring that is nearly full looks like a full one.</summary>
    public void TellToStay() => StageHint.Show(this, Stay);

    public void TellOfFire() => StageHint.Show(this, UseFire);

    public void TellOfSecondCrowd() => StageHint.Show(this, SecondCrowd);

    /// <summary>The last console is where the cards about new enemies are.</summary>
    public void PutCardsAway()
    {
        if (GameObjectExtensions.Find<HudAnimationScript>(UniqueGameObjects.SECONDARY_NOTIFICATIONS_VIEW_ID) is not { } cards) return;
        cards.Hide(animate: true);
        cards.AnimationEnabled = false; // they would come back with the rest of the HUD
    }

    protected override void Init()
    {
        base.Init();
        UniqueGameObjects.GetMainHeroPortrait()?.DisableRecallPermanently();
        Object.Add<ViewGoesAlong>();
        UniqueGameObjects.GetResourcesView()?.HideAll(); // the player can't deploy anyone here
        Work.Call(this, SelectionDelay, SelectHero);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        if (player!.GetMainHeroSquad() is not { Exists: true } hero || hero.GetHeroUnit() is not { Exists: true } unit) return;
        CreateDefeatConditionForObject(unit.GetInChildren<HealthBehaviour>()!, DefeatDelay);
        var heels = SceneObject.Find(OnHisHeels)!.Transform;
        heels.Place(unit.Transform.Position);
        heels.SetParent(unit.Transform); // whoever has lost him keeps after him
    }

    /// <summary>There is nobody else to select.</summary>
    private void SelectHero()
    {
        if (player!.GetMainHeroSquad() is { Exists: true } hero) hero.Get<SquadSelectScript>()!.Select();
    }
}
