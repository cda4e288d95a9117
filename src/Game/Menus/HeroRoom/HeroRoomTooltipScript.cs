using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>One panel for all skills, with an arrow for each. Any tap sends it away.</summary>
public sealed class HeroRoomTooltipScript : Component, HeroRoomTooltipView
{
    public LocalizedUITextScript nameText = null!, special1Text = null!, special2Text = null!;

    /// <summary>Where the skill's own panel doesn't say this already.</summary>
    public LocalizedUITextScript? descriptionText, extraText;

    /// <summary>In the order of the skills.</summary>
    public RectTransform[] arrows = [];

    /// <summary>What grows and shrinks; null is its own object.</summary>
    public SceneObject? model;

    private bool isShowing;

    public void Show(HeroRoomSkillTooltipData data, int position)
    {
        if (Input.Touches.Count > 1) return;
        nameText.SetText(data.name);
        if (descriptionText != null) descriptionText.SetText(data.description);
        if (extraText != null)
        {
            extraText.Object.SetActive(!string.IsNullOrEmpty(data.extra));
            extraText.SetText(data.extra ?? "");
        }
        special1Text.SetText(data.special1);
        special2Text.SetText(data.special2);
        if (!isShowing) TooltipUtils.ShowAnimation(Object, model!);
        isShowing = true;
        for (var i = 0; i < arrows.Length; i++) arrows[i].Object.SetActive(i == position);
    }

    /// <summary>Its arrow points there, and a tap there doesn't send it away, as the click that follows would bring it back.</summary>
    public void Explain(SceneObject explained)
    {
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.explained = explained;
        var arrow = Array.Find(arrows, static arrow => arrow.Object.ActiveSelf);
        if (arrow == null) return;
        var place = Transform.Position;
        Transform.Position = place with { Y = explained.Transform.Position.Y - arrow.AnchoredPosition.Y * Transform.WorldScale.Y };
    }

    public void Hide()
    {
        if (!isShowing) return;
        isShowing = false;
        TooltipUtils.HideAnimation(Object, model!);
    }

    protected override void OnCreate()
    {
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.OnTapEvent.Add(Hide);
        if (model == null) model = Object;
    }
}
