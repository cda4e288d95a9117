using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Displays a power's name, texts and picture, its stock, and the price of the next one.</summary>
public sealed class PowerCardDetailsView : Component
{
    public const string powerDescriptionLocalizationPreffix = "STORE_DESCRIPTION_", powerFlavourLocalizationPreffix = "STORE_FLAVOUR_";

    public LocalizedUITextScript titleText = null!, descriptionText = null!, flavourText = null!, costText = null!, countText = null!;
    public Button buyButton = null!, closeButton = null!;
    public CanvasGroup canvasGroup = null!;
    public NamedImage icon = null!, polaroid = null!;

    /// <summary>The background of the stock, which depends on whether there is any.</summary>
    public NamedImage countLabelImage = null!;

    [NameOf("sprite")] public string countLabelOnSprite = "", countLabelOffSprite = "";

    /// <summary>The colors of an affordable price and of one that is too high.</summary>
    public Color countOnTextColor = Color.White, countOffTextColor = Color.White;

    public WindowTransitionAnimatorImpl windowTransition = null!;
    [Plays("Buy")] public StateAnimator animator = null!;

    private bool wasOpened;
    private float countOutline;

    public void Show()
    {
        if (!canvasGroup.Interactable) windowTransition.Open();
        SetInput(true);
        wasOpened = true;
    }

    /// <summary>If it was never shown, it disappears without an animation.</summary>
    public void Hide()
    {
        SetInput(false);
        if (wasOpened) windowTransition.Close();
        else canvasGroup.Alpha = 0;
    }

    public void Configure(PowerCard card)
    {
        var power = card.powerConfiguration;
        var name = power.description.ToUpperInvariant();
        titleText.SetLocalizedKey(PowerCardViewImpl.TitlePrefix + power.title.ToUpperInvariant());
        descriptionText.SetLocalizedKey(powerDescriptionLocalizationPreffix + name);
        var flavour = powerFlavourLocalizationPreffix + name;
        if (Localization.GetLocalizedString(flavour, null) == null) flavourText.SetText("");
        else flavourText.SetLocalizedKey(flavour);
        costText.SetText(power.cost.ToString(CultureInfo.InvariantCulture));
        countText.SetText($"x{card.count}");

        var isInStock = card.count > 0;
        countText.GetText().Color = isInStock ? countOnTextColor : countOffTextColor;
        countText.GetText().Style.Outline = isInStock ? countOutline : 0;
        countLabelImage.Show(isInStock ? countLabelOnSprite : countLabelOffSprite);
        icon.Show(power.icon);
        polaroid.Show(power.polaroid);
    }

    public void SetBuyEnabled(bool isEnabled)
    {
        buyButton.Interactable = isEnabled;
        costText.GetText().Color = isEnabled ? countOnTextColor : countOffTextColor;
    }

    public void OnBuyItem()
    {
        animator.Play("Buy", 0);
        if (buyButton.Get<ImageFlashEffect>() is ImageFlashEffect flash) flash.Flash();
    }

    protected override void OnCreate() => countOutline = countText.GetText().Style.Outline;

    private void SetInput(bool works) => (canvasGroup.Interactable, canvasGroup.BlocksPointer) = (works, works);
}
