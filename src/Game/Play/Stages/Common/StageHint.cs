using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>A line of text for the player, beside the hero's portrait or above a speaker on the field.</summary>
internal static class StageHint
{
    private const float Shown = 7, Spoken = 4; // seconds
    private const float Patience = 0.5f;       // before it looks again whether there is room
    private const float RingRoom = 300;        // on the screen, between the centers of a text and of a ring

    private static readonly Vector2 besidePortrait = new(90, 172), aboveHead = new(0, 130);

    private static readonly List<ContextPopupTextScript> hints = [];

    /// <summary>
    /// The text waits until the previous one has been read, and disappears by itself. In a battle that begins without a hero, a soldier says it.
    /// </summary>
    /// <param name="isTrue">Asked when its turn has come.</param>
    public static void Show(Component owner, [NameOf("text")] string text, Func<bool>? isTrue = null)
    {
        if (isTrue?.Invoke() == false) return;
        var portrait = UniqueGameObjects.GetMainHeroPortrait();
        if (portrait == null || portrait.Get<HudAnimationScript>() is { IsHidden: true })
        {
            LetSoldierSpeak(text);
            return;
        }
        if (IsTaken(portrait.Object)) Work.Call(owner, Patience, () => { if (!GenericLogic.IsGameFinished) Show(owner, text, isTrue); });
        else Show(text, portrait.Object, besidePortrait, inWorld: false, Shown);
    }

    /// <summary>Silent if nobody is there.</summary>
    public static void LetSoldierSpeak([NameOf("text")] string text)
    {
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
            .FindAll(static unit => unit.Get<ArmyUnitScript>() != null && unit.IsAlive());
        if (HandyPlace.Find(soldiers) is { } soldier) Speak(soldier.Object, text);
    }

    /// <summary>Shows the text above a speaker on the field.</summary>
    public static void Speak(SceneObject speaker, [NameOf("text")] string text) =>
        Show(text, speaker, aboveHead, inWorld: true, Spoken);

    /// <summary>Also by the menu of a base near the portrait, which a text would cover.</summary>
    private static bool IsTaken(SceneObject portrait)
    {
        hints.Clear();
        SceneObject.FindAll(hints);
        return hints.Exists(hint => hint.IsShownAt(portrait)) || SceneObject.FindFirst<SelectedObjectQuickMenuScript>() is { } menus
            && menus.FindPlace() is { } ring && UniqueGameObjects.GetWorldCamera() is { } camera
            && Vector2.Distance(camera.WorldToScreen(ring), portrait.Transform.Shown.ToVector2() + besidePortrait) < RingRoom;
    }

    private static void Show(string text, SceneObject place, Vector2 beside, bool inWorld, float seconds)
    {
        if (KeysInTexts.Fill(Localization.GetLocalizedString(text)) is not { } words) return;
        var hint = ContextPopupManager.Instance.ShowContextPopup(words, inWorld, place, beside, ignoreTimeScale: false, fadeIn: true);
        if (hint != null) hint.HideAfter(ReadingTime.Of(words, atLeast: seconds));
    }
}
