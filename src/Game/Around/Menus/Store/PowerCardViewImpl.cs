using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A card with a name, a price and a stock. It has the size of its slot and slides there. Its colors show what isn't available.</summary>
public sealed class PowerCardViewImpl : PowerCardView
{
    public const string TitlePrefix = "STORE_TITLE_";

    public LocalizedUITextScript countText = null!, costText = null!, titleText = null!;
    public NamedImage icon = null!;

    /// <summary>The colors of an affordable price and of one that is too high.</summary>
    public Color onTextColor = Color.White, offTextColor = Color.White;

    /// <summary>The background of the stock.</summary>
    public NamedImage countLabelImage = null!;

    [NameOf("sprite")] public string countLabelOnSprite = "", countLabelOffSprite = "";

    /// <summary>
    /// Covers the other background while the card is equipped but out of stock, which means that the player would take nothing into
    /// battle.
    /// </summary>
    public Image countLabelNoItemsImage = null!;

    public Color countOnTextColor = Color.White, countOffTextColor = Color.White, countNoItemsTextColor = Color.White;

    /// <summary>A frame around the card while its details are open.</summary>
    public SceneObject chosenFrame = null!;

    [StateOf(nameof(animator))] public string insertedAnimationName = "Inserted", attachToEquipmentAnimation = "AttachToEquipment";

    public float attachToInventoryTime = 0.1f, attachToEquipmentTime = 0.1f;
    public Easing attachToInventoryTweenType = Easing.QuadOut, attachToEquipmentTweenType = Easing.QuadOut;

    /// <summary>Shows every price as affordable.</summary>
    public bool buyAlwaysEnabled = true;

    [NameOf("sound")] public string soundDragName = "";

    private const float PlateFadeTime = 0.25f;
    private const int OverOthers = 3; // added to the window's own order

    private StateAnimator animator = null!;
    private IAudiable soundDrag = null!;
    private int previousCount = -1, previousCost = -1;
    private float countOutline;

    public override void Configure(PowerCard card)
    {
        base.Configure(card);
        titleText.SetLocalizedKey(TitlePrefix + card.powerConfiguration.title.ToUpperInvariant());
        icon.Show(card.powerConfiguration.storeBigIcon);
        Refresh();
    }

    public override void Reload() => Refresh();

    public override void SetChosen(bool isChosen)
    {
        base.SetChosen(isChosen);
        chosenFrame.SetActive(isChosen);
    }

    public override void AttachToInventory(Transform parent, bool animateOnTop)
    {
        base.AttachToInventory(parent, animateOnTop);
        Refresh();
        SlideTo(parent, attachToInventoryTime, attachToInventoryTweenType, () =>
        {
            LieWithOthers();
            animator.Play(insertedAnimationName, 0);
        });
        if (!animateOnTop) return;
        var canvas = Get<Canvas>();
        if (canvas == null) canvas = Object.Add<Canvas>();
        canvas.Order = UtilsUI.OrderOf(Object) + OverOthers;
    }

    public override void AttachToEquipment(Transform parent)
    {
        base.AttachToEquipment(parent);
        Refresh();
        SlideTo(parent, attachToEquipmentTime, attachToEquipmentTweenType, () => animator.Play(attachToEquipmentAnimation, 0));
    }

    public override void StartDragging(Transform parent)
    {
        soundDrag.Play();
        Transform.SetParent(parent, keepWorld: false);
        if (Get<Canvas>() is Canvas canvas) canvas.Order = UtilsUI.OrderOf(parent.Object) + OverOthers + 1; // the tutorial has raised the slots
    }

    protected override void OnCreate()
    {
        animator = Get<StateAnimator>()!;
        soundDrag = new AudioHandlerSoundGroup(soundDragName);
        countOutline = countText.GetText().Style.Outline;
        SetChosen(false);
    }

    private void SlideTo(Transform parent, float seconds, Easing easing, Action arrived)
    {
        Work.Cancel(Object);
        Transform.SetParent(parent);
        Tween.MoveLocal(Object, Vector3.Zero, seconds).Ease(easing).OnComplete(arrived);
    }

    /// <summary>Returns the card to the normal layer, unless the tutorial has raised it.</summary>
    private void LieWithOthers()
    {
        if (Get<Canvas>() is Canvas canvas && Get<TutorialViewElement>() is not TutorialViewElement { IsHighlighted: true }) canvas.Destroy();
    }

    private void Refresh()
    {
        if (powerCard is not { } card) return;
        if (card.count != previousCount) countText.SetText($"x{card.count}");
        if (card.powerConfiguration.cost != previousCost) costText.SetText(card.powerConfiguration.cost.ToString(CultureInfo.InvariantCulture));
        (previousCount, previousCost) = (card.count, card.powerConfiguration.cost);
        costText.GetText().Color = buyAlwaysEnabled || card.CanBuy() ? onTextColor : offTextColor;

        var isInStock = card.count > 0;
        countText.GetText().Color = isInStock ? countOnTextColor : isAttachedToEquipment ? countNoItemsTextColor : countOffTextColor;
        countText.GetText().Style.Outline = isInStock ? countOutline : 0;
        countLabelImage.Show(isInStock ? countLabelOnSprite : countLabelOffSprite);
        ShowWarning(isAttachedToEquipment && !isInStock);
    }

    private void ShowWarning(bool isShown)
    {
        Work.Cancel(countLabelNoItemsImage.Object);
        Tween.Alpha(countLabelNoItemsImage.Object, isShown ? 1 : 0, PlateFadeTime);
    }
}
