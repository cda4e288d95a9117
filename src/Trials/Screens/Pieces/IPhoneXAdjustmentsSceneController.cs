/*
 * Switches off the functions of the hero's panel and of the powers at the start, then binds keys
 * that hide and show each panel through its own HudAnimationScript. Two more keys load another
 * scene and attach a hint to the hero's panel.
 */
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>The corners of the HUD, shown and hidden one at a time. On some screens they have little room.</summary>
internal sealed class IPhoneXAdjustmentsSceneController : Component
{
    private static readonly Vector2 hintOffset = new(90, 172);

    public HeroPortrait heroPortrait = null!;
    public InappsUIScript powersUi = null!;

    protected override void OnStart()
    {
        heroPortrait.DisableRecall();
        heroPortrait.DisableAllPowers();
        // Disabling and closing are separate calls, and both are made before a key can bring the
        // panel back.
        powersUi.SetDropgunEnabled(false);
        powersUi.CloseDropgun();
        powersUi.SetPowersEnabled(false);
        powersUi.ClosePowers();
        var (hero, powers) = (heroPortrait.Get<HudAnimationScript>()!, powersUi.Get<HudAnimationScript>()!);
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the hero's panel goes", () => hero.Hide(animate: true));
        keys.Released(Key.Alpha2, "it comes", hero.Show);
        keys.Released(Key.Alpha3, "the powers go", () => powers.Hide(animate: true));
        keys.Released(Key.Alpha4, "they come", powers.Show);
        keys.Released(Key.Alpha5, "the game starts", static () => Scenes.Load("LoaderScene"));
        // The manager and the attach object are looked up at each release, not kept from the
        // start.
        keys.Released(Key.Alpha6, "a hint to send the hero", () => ContextPopupManager.Instance.ShowDeployHeroPopup(
            inWorld: false, ContextPopupManager.GetContextAttachObject(heroPortrait.Object, "DeployHero"), hintOffset, ignoreTimeScale: true));
    }
}
