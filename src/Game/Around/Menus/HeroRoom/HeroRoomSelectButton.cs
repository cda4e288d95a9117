using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Selects the displayed hero, or shows the stage that unlocks him.</summary>
[Requires(typeof(SkinButton))]
public sealed class HeroRoomSelectButton : Component
{
    public Button selectButton = null!;
    public SceneObject selectButtonLockedIcon = null!, okButtonText = null!, selectButtonText = null!;
    public LocalizedUITextScript unlockText = null!;

    /// <summary>The colors of the button.</summary>
    public Tone toneSelect = Tone.Green, toneStageUnlock = Tone.Grey;

    [NameOf("text")] public string textStageUnlockLocalizedKey = "HERO_ROOM_BUTTON_UNLOCKED_AT_STAGE";

    public void AddButtonSelected(Action clicked) => selectButton.Clicked.Add(clicked);

    public void UpdateButton(GameManager gameManager, HeroRoomControllerScript controller, string highlightedKey, string selectedKey)
    {
        var hero = controller.GetHeroRoomData(highlightedKey);
        var isOwned = gameManager.GetCurrentSavegame().GetHeroData(highlightedKey)?.owned ?? false;
        var isSelected = highlightedKey == selectedKey;
        var isLocked = !isSelected && !isOwned && hero.lockedByStage;
        selectButton.Interactable = !isLocked;
        Get<SkinButton>()!.Show(isLocked ? toneStageUnlock : toneSelect);
        selectButtonLockedIcon.SetActive(isLocked);
        okButtonText.SetActive(isSelected);
        selectButtonText.SetActive(!isSelected && !isLocked);
        unlockText.Object.SetActive(isLocked);
        if (isLocked) unlockText.SetText(string.Format(Localization.GetLocalizedString(textStageUnlockLocalizedKey), hero.unlockedAtStage));
    }
}
