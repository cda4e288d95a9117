using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The panels over the map. They slide out when something else needs the room, and can't be used while they move.</summary>
public sealed class HudViewScript : Component, HudView
{
    private const float InTime = 0.3f, OutTime = 0.15f;

    public CanvasGroup topPanel = null!, bottomPanel = null!;
    public Vector2 topPanelOutPosition = new(0, 100), bottomPanelOutPosition = new(0, -200);
    public Template messageTooltipTemplate = null!;

    /// <summary>The name of the planet, and how much of it is won.</summary>
    public LocalizedUITextScript planetName = null!;
    public Label stagesWon = null!;

    private MessageTooltipScript? messageTooltipScript;

    public Event<HudView> EventShow { get; } = new();
    public Event<HudView> EventHide { get; } = new();

    public bool IsBottomHudVisible => bottomPanel.Alpha > 0;

    public void Show()
    {
        HideInstantly();
        SlideIn(topPanel);
        SlideIn(bottomPanel);
        EventShow.Raise(this);
    }

    public void Hide()
    {
        SlideOut(topPanel, topPanelOutPosition);
        SlideOut(bottomPanel, bottomPanelOutPosition);
        EventHide.Raise(this);
    }

    public void HideInstantly()
    {
        PutAway(topPanel, topPanelOutPosition);
        PutAway(bottomPanel, bottomPanelOutPosition);
    }

    public void ShowPlanet(PlanetInfo planet)
    {
        planetName.SetLocalizedKey(planet.nameLocalizationKey);
        stagesWon.Text = $"{planet.stagesCompleted}/{planet.stageCount}";
    }

    public void ShowTooltip(MessageTooltipData data)
    {
        if (messageTooltipScript == null)
            messageTooltipScript = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
        messageTooltipScript.Show(data);
    }

    private static void SlideIn(CanvasGroup panel)
    {
        Work.Cancel(panel.Object);
        (panel.Alpha, panel.BlocksPointer, panel.Interactable) = (1, true, false);
        Move(panel, Vector2.Zero, InTime, Easing.CubicOut, () => panel.Interactable = true);
    }

    private static void SlideOut(CanvasGroup panel, Vector2 to)
    {
        Work.Cancel(panel.Object);
        panel.Interactable = false;
        Move(panel, to, OutTime, Easing.QuadOut, () => (panel.Alpha, panel.BlocksPointer) = (0, false));
    }

    private static void PutAway(CanvasGroup panel, Vector2 to)
    {
        Work.Cancel(panel.Object);
        panel.Get<RectTransform>()!.AnchoredPosition = to;
        (panel.Alpha, panel.BlocksPointer, panel.Interactable) = (0, false, false);
    }

    private static void Move(CanvasGroup panel, Vector2 to, float seconds, Easing easing, Action completed)
    {
        var rect = panel.Get<RectTransform>()!;
        Tween.Value(panel.Object, rect.AnchoredPosition, to, seconds, place => rect.AnchoredPosition = place).Ease(easing).OnComplete(completed);
    }
}
