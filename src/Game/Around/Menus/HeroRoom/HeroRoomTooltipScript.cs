using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A single panel for all skills, with an arrow for each of them. Any tap closes it.</summary>
public sealed class HeroRoomTooltipScript : Component, HeroRoomTooltipView
{
    public LocalizedUITextScript nameText = null!, special1Text = null!, special2Text = null!;

    /// <summary>Only used if the skill's own panel doesn't show these texts.</summary>
    public LocalizedUITextScript? descriptionText, extraText;

    /// <summary>In the order of the skills.</summary>
    public RectTransform[] arrows = [];

    /// <summary>The object to scale. If null, its own object is used.</summary>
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

    /// <summary>Points the arrow at this object. A tap there doesn't close the panel, because the following click would open it again.</summary>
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
