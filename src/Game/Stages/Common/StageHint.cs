using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

/// <summary>A line for the player, beside the hero's portrait.</summary>
internal static class StageHint
{
    private const float Shown = 7; // seconds

    private static readonly Vector2 besidePortrait = new(90, 172);

    /// <summary>Hides again by itself, as long as its owner is there.</summary>
    public static void Show(Component owner, [NameOf("text")] string text)
    {
        if (UniqueGameObjects.GetMainHeroPortrait() is var portrait && portrait == null) return;
        var hint = ContextPopupManager.Instance.ShowContextPopup(
            Localization.GetLocalizedString(text), inWorld: false, portrait.Object, besidePortrait, ignoreTimeScale: false, fadeIn: true);
        Work.Call(owner, Shown, () =>
        {
            if (hint != null) hint.Hide();
        });
    }
}
