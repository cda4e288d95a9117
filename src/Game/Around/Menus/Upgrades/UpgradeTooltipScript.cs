using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A panel next to an upgrade that points at it and shows the effect and the price of its next level.</summary>
public sealed class UpgradeTooltipScript : TooltipScript
{
    private const float ArrowRise = 5;
    private const float FromBelow = 0, Centred = 0.5f, FromAbove = 1;

    public Image leftArrow = null!, rightArrow = null!;

    /// <summary>The line with the missing requirement.</summary>
    public SceneObject? requirementGameObject;

    public NamedImage icon = null!;
    public Image disc = null!;

    /// <summary>The panel, which grows up or down from its anchor.</summary>
    public RectTransform content = null!;

    /// <summary>
    /// The distance between the upgrade and the start of the panel: below upgrades in the lower half, above those in the upper half.
    /// </summary>
    public float lower = 62.5f, higher = 80;

    [NotAuthored] public float verticalAnchor = Centred;

    /// <summary>The price of the next level; hidden if there is none.</summary>
    public SceneObject price = null!;
    public Label priceText = null!;
    public LevelsOfUpgradesSkillTreeButtonScript levels = null!;

    /// <summary>Shown next to the price of the selected upgrade, because the next click buys it.</summary>
    public SceneObject invitation = null!;

    private Vector2 refPosition; // the latest position

    public override void SetPosition(Vector3 position)
    {
        refPosition = new Vector2(position.X, position.Y);
        ChangeVerticalAnchor(Centred);
        base.SetPosition(position);
    }

    public override void Show(TooltipData data)
    {
        SetHorizontalPosition(data);
        var offset = verticalAnchor < Centred ? -lower : verticalAnchor > Centred ? higher : 0;
        base.SetPosition(Transform.Position + new Vector3(0, offset, 0));
        base.Show(data);
        if (requirementGameObject != null) requirementGameObject.SetActive(!string.IsNullOrEmpty(data.requirement));
        if (data.icon != null) icon.Show(data.icon);
        leftArrow.Object.SetActive(data.relativePos == TooltipData.RelativePosition.right);
        rightArrow.Object.SetActive(data.relativePos == TooltipData.RelativePosition.left);
    }

    /// <summary>Uses the colors of the upgrade's own button.</summary>
    public void ShowLevels(UpgradesSkillTreeButtonScript button)
    {
        var upgrade = button.UpgradeInfo!;
        disc.Sprite = Skin.Disc(button.FaceTone);
        invitation.SetActive(button.IsSelected() && button.CanBeConfirmed());
        levels.SetLevel(upgrade.level, upgrade.maxLevel);
        price.SetActive(upgrade.level < upgrade.maxLevel);
        (priceText.Text, priceText.Color) = (button.costText.Text, button.costText.Color);
    }

    public void SetHorizontalPosition(TooltipData data) => ChangeVerticalAnchor(data.relativeHorizontalPos switch
    {
        TooltipData.RelativeHorizontalPosition.bottom => FromBelow,
        TooltipData.RelativeHorizontalPosition.top => FromAbove,
        _ => Centred,
    });

    public void ChangeVerticalAnchor(float value)
    {
        verticalAnchor = value;
        ChangeVerticalAnchor(content, value);
    }

    public static void ChangeVerticalAnchor(RectTransform rectangle, float value) =>
        (rectangle.Pivot, rectangle.AnchorMin, rectangle.AnchorMax) =
        (rectangle.Pivot with { Y = value }, rectangle.AnchorMin with { Y = value }, rectangle.AnchorMax with { Y = value });

    protected override void OnLateFrame() => UpdateArrowPosition();

    /// <summary>Keeps the arrows next to the upgrade, in whichever direction the panel has grown.</summary>
    private void UpdateArrowPosition()
    {
        foreach (var arrow in (ReadOnlySpan<Image>)[leftArrow, rightArrow])
            arrow.Transform.Position = new Vector3(arrow.Transform.Position.X, refPosition.Y + ArrowRise, 0);
    }
}
