using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>A single button of a quick menu, whose state can be chosen freely.</summary>
[Order(-500)] // runs before the button, which needs its action
internal sealed class TestNewUpgradesSceneTest : Component
{
    [NameOf("object")] private const string Button = "QuickMenuButton", Menu = "QuickMenu";

    protected override void OnStart()
    {
        var action = Object.Add<TestNewUpgradesSceneTestAction>();
        action.maxLevel = 3;
        var button = SceneObject.Find(Button)!.Get<QuickMenuButtonBehaviour>()!;
        button.SetAction(action);
        button.quickMenu = SceneObject.Find(Menu)!.Get<QuickMenuBehaviour>()!;

        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "locked, or not", () => action.isLocked = !action.isLocked);
        keys.Released(Key.Alpha2, "disabled, or not", () => action.isDisabled = !action.isDisabled);
        keys.Released(Key.Alpha3, "next level", () => action.level = (action.level + 1) % (action.maxLevel + 1));
        keys.Released(Key.Alpha4, "can be switched on, or not", () => action.hasActivation = !action.hasActivation);
        keys.Released(Key.Alpha5, "is on, or off", () => action.isActivationEnabled = !action.isActivationEnabled);
    }
}

/// <summary>Does nothing. Its state is defined by its fields.</summary>
internal sealed class TestNewUpgradesSceneTestAction : QuickMenuActionBehaviour
{
    public bool isDisabled, isLocked, hasActivation, isActivationEnabled;
    public int level, maxLevel, price = 50;

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override string GetBackgroundSprite() => IsDisabled() ? "quickmenu_deploy_0032" : "quickmenu_deploy_0034";

    public override bool IsLocked() => isLocked;

    public override string GetLockedSprite() => "quickmenu_deploy_0038";

    public override string GetMainSprite() => "icon_repair";

    public override string GetConfirmationSprite() => IsDisabled() ? "quickmenu_deploy_0035" : "quickmenu_deploy_0036";

    public override int GetCurrentUpgradeLevel() => level;

    public override int GetMaxUpgradeLevel() => maxLevel;

    public override int GetPrice() => price;

    public override int GetButtonPosition() => 0;

    public override bool IsDisabled() => isDisabled;

    public override bool HasActivation() => hasActivation;

    public override bool IsActivationEnabled() => isActivationEnabled;
}
