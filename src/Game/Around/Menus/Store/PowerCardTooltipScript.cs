using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Explains a power next to its card when the pointer rests on it.</summary>
[Requires(typeof(RestingPointerScript))]
[Requires(typeof(RectTransform))]
public sealed class PowerCardTooltipScript : Component
{
    [NameOf("text")] private const string TooExpensive = "STORE_TOO_EXPENSIVE";

    private const float Gap = 10;

    private PowerCard card = null!; // these are set in Configure
    private IStore store = null!;
    private TooltipScript tooltip = null!;

    public void Configure(PowerCard ownCard, IStore ownStore, TooltipScript shared) => (card, store, tooltip) = (ownCard, ownStore, shared);

    protected override void OnCreate()
    {
        var pointer = Get<RestingPointerScript>()!;
        pointer.Rested.Add(Show);
        pointer.Left.Add(() => tooltip.Hide());
    }

    private void Show()
    {
        if (store.IsDragging() || card.View.IsChosen || Input.Held(Key.Mouse0)) return; // the details show the same text, or are about to
        var power = card.powerConfiguration;
        tooltip.Show(new()
        {
            title = Localization.GetLocalizedString(PowerCardViewImpl.TitlePrefix + power.title.ToUpperInvariant()),
            description = Localization.GetLocalizedString(PowerCardDetailsView.powerDescriptionLocalizationPreffix + power.description.ToUpperInvariant()),
            requirement = card.CanBuy() ? null : Localization.GetLocalizedString(TooExpensive),
        });
        var (place, isLeft) = (Transform.Position, Transform.Position.X > Screen.Width / 2);
        tooltip.Get<RectTransform>()!.Pivot = new Vector2(isLeft ? 1 : 0, 0.5f);
        var aside = Get<RectTransform>()!.Width / 2 + Gap;
        tooltip.SetPosition(place + new Vector3(isLeft ? -aside : aside, 0, 0));
    }
}
