using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// The price below a button. It is red if the player can't pay it. If command points are missing, their counter is red too. A locked button has a
/// plate without a price.
/// </summary>
[Requires(typeof(MenuButtonBehaviour))]
public sealed class QuickMenuButtonCostBehaviour : Component
{
    public Sprite backgroundSprite = null!;
    public TextMesh priceText = null!;

    private QuickMenuActionBehaviour quickMenuAction = null!;
    private PlayerControllerBase? player;
    private ResourcesViewScript? resources;
    private int cachedPrice;

    protected override void OnStart()
    {
        quickMenuAction = Get<MenuButtonBehaviour>()!.Action;
        player = UniqueGameObjects.GetMainPlayer();
        resources = UniqueGameObjects.GetResourcesView();
    }

    protected override void OnLateFrame()
    {
        var action = quickMenuAction;
        var price = action.GetPrice();
        var isShown = price != 0 && player != null && action.IsVisible() && !(action.GetMaxUpgradeLevel() > 0 && action.IsAtMaxUpgradeLevel());
        backgroundSprite.Visible = isShown;
        priceText.Visible = isShown && !action.IsLocked();
        if (!isShown) return;
        if (action.IsLocked())
        {
            backgroundSprite.SetSprite(SpriteCache.Instance.GetSprite(action.GetCostBackgroundLockedSprite()));
            return;
        }

        var points = action.GetCommandPointsCost();
        var hasCommandPoints = points == 0 || points <= player!.currentCommandPoints; // a mission's own squads can use more than there are
        if (!hasCommandPoints && Exists(resources)) resources.ShowMissingCommandPoints();
        var canPay = player!.HasEnergy(price) && !action.IsDisabled() && hasCommandPoints;
        backgroundSprite.SetSprite(SpriteCache.Instance.GetSprite(canPay ? action.GetCostBackgroundEnabledSprite() : action.GetCostBackgroundDisabledSprite()));
        priceText.Color = (canPay ? Utils.BUTTON_COST_ENABLED_COLOR : Utils.BUTTON_COST_DISABLED_COLOR).WithAlpha(priceText.Color.A);
        if (action.GetPriceString() is { } text) (priceText.Text, cachedPrice) = (text, 0);
        else if (price != cachedPrice) (priceText.Text, cachedPrice) = ($"{price}", price);
    }
}
