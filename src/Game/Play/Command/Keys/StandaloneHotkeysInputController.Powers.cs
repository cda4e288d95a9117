using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Command;

// The keys of the hero and of the powers.
public sealed partial class StandaloneHotkeysInputController
{
    private const string CancelDeploy = "HeroDeploy";

    [NameOf("text")] private const string HeroNotBack = "REFUSED_HERO_NOT_BACK", HeroNotLanded = "REFUSED_HERO_NOT_LANDED";
    [NameOf("text")] private const string HeroStays = "TOOLTIP_ERROR_HERO_STAYS";

    private static readonly string[] heroPowers = [nameof(HotkeyActionName.HeroPower1), nameof(HotkeyActionName.HeroPower2)];
    private static readonly string[] powers = [nameof(HotkeyActionName.Power1), nameof(HotkeyActionName.Power2), nameof(HotkeyActionName.Power3)];

    private HeroPortraitUIScript? heroPortrait; // set as soon as the battle has them
    private InappsUIScript? powersBar;

    /// <summary>With smart casting, a power strikes at the pointer, but never behind a button: a click couldn't do that either.</summary>
    private bool StrikesAtPointer => userSettings.SmartCast && Pointers.At(Input.Pointer) == null;

    private void PressHeroButtons()
    {
        if (heroPortrait == null) heroPortrait = UniqueGameObjects.GetMainHeroPortrait() as HeroPortraitUIScript;
        if (heroPortrait == null) return;
        PressRecallOrDeploy(heroPortrait);
        if (Pressed(nameof(HotkeyActionName.HeroSelect))) SelectHero(heroPortrait);
        for (var i = 0; i < heroPowers.Length; i++)
            if (Pressed(heroPowers[i]) && heroPortrait.GetPower(i) is { Exists: true } power) power.OnKeyPressed();
    }

    private static void SelectHero(HeroPortraitUIScript hero)
    {
        if (hero.IsDeployEnabled()) Refuse(HeroNotLanded);
        else hero.SelectHero();
    }

    private void PressRecallOrDeploy(HeroPortraitUIScript hero)
    {
        if (Pressed(CancelDeploy) && hero.IsDeployCancelEnabled()) hero.OnDeployCancel();
        if (!Pressed(nameof(HotkeyActionName.HeroRecallDeploy))) return;
        var squad = UniqueGameObjects.GetMainPlayer() is ArmyPlayerController army ? army.GetMainHeroSquad() : null;
        if (hero.IsRecallEnabled() && squad != null && squad.CanRecall()) hero.OnRecallHero();
        else if (hero.IsDeployEnabled())
        {
            var isStillSelected = StrikesAtPointer && hero.IsDeploySelected(); // he was refused at another place
            if (!isStillSelected) hero.OnDeploySelected();
            if (StrikesAtPointer) hero.ValidatePositionAndDeployHero(GetMouseWorldPosition()); // he lands immediately at the pointer
        }
        else if (hero.IsComingBack) Refuse(HeroNotBack);
        else if (squad != null && squad.HasUnits()) Refuse(squad.IsActiveAndEnabled && !squad.IsArriving ? HeroStays : HeroNotLanded);
    }

    private static void Refuse([NameOf("text")] string reason)
    {
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowErrorFeedback(GetMouseWorldPosition(), reason);
    }

    private void PressPowers()
    {
        if (powersBar == null) powersBar = UniqueGameObjects.GetPowersUI();
        if (powersBar == null || powersBar.Get<HudAnimationScript>() is { IsHidden: true }) return;
        if (Pressed(nameof(HotkeyActionName.Dropgun))) Press(powersBar.GetDropgunPower());
        for (var i = 0; i < powers.Length; i++)
            if (Pressed(powers[i]) && powersBar.GetPowerView(i) is { Exists: true } power) Press(power);
    }

    /// <summary>With smart casting, the power strikes immediately at the pointer. If it can't strike there, nothing changes.</summary>
    private void Press(PowerViewScript power)
    {
        if (!StrikesAtPointer || !power.CanBeSelected())
        {
            power.OnButtonPressed();
            return;
        }
        var place = GetMouseWorldPosition();
        if (!power.CheckCanInvoke(place)) return;
        if (!power.IsSelected) power.OnButtonPressed();
        power.InvokePower(place);
    }

    private static Vector2 GetMouseWorldPosition() => UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(Input.Pointer);
}
