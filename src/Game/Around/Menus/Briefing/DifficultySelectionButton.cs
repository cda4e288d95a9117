using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// One of the four difficulties: either a card in the selection window, or a small button in the briefing that only has a name and
/// marks.
/// </summary>
[Requires(typeof(SkinButton))]
[Requires(typeof(Button))]
public sealed class DifficultySelectionButton : Component
{
    public LocalizedUITextScript nameText = null!;
    public LocalizedUITextScript? descriptionText;
    public NamedImage? image;

    /// <summary>Marks the selected difficulty.</summary>
    public SceneObject selectedImage = null!;

    public SceneObject lockImage = null!;

    /// <summary>Says how to unlock it when the pointer rests on a button without room for a description.</summary>
    public TooltipScript? tooltip;

    private DifficultyButtonConfiguration configuration = null!; // both are set in Configure
    private DifficultySelectionView controller = null!;
    private bool locked;

    public GameDifficulty Difficulty => configuration.difficulty;

    public void Configure(DifficultySelectionView picker, DifficultyButtonConfiguration configured)
    {
        (controller, configuration) = (picker, configured);
        nameText.SetLocalizedKey(configured.nameKey);
        if (image != null) image.Show(configured.image);
        SetLocked(false);
    }

    /// <summary>The current difficulty is never locked.</summary>
    public void UpdateState(GameDifficulty current, bool unlocked, bool isFirstTime)
    {
        var isCurrent = Difficulty == current;
        var isChosen = isCurrent && !isFirstTime;
        selectedImage.SetActive(isChosen);
        Get<SkinButton>()!.Show(isChosen ? Tone.Gold : Tone.Blue, staysDown: isChosen);
        SetLocked(!unlocked && !isCurrent);
    }

    public void SetLocked(bool isLocked)
    {
        locked = isLocked;
        lockImage.SetActive(isLocked);
        Get<Button>()!.Interactable = !isLocked;
        if (image != null) image.Object.SetActive(!isLocked);
        if (descriptionText != null) descriptionText.SetLocalizedKey(isLocked ? configuration.lockedKey : configuration.descriptionKey);
    }

    protected override void OnCreate()
    {
        Get<Button>()!.Clicked.Add(OnClick);
        if (tooltip == null || Get<RestingPointerScript>() is not RestingPointerScript pointer) return;
        pointer.Rested.Add(ExplainLock);
        pointer.Left.Add(tooltip.Hide);
        tooltip.Explain(Object);
    }

    private void ExplainLock()
    {
        if (!locked) return;
        tooltip!.Show(new()
        {
            title = Localization.GetLocalizedString(configuration.nameKey),
            description = Localization.GetLocalizedString(configuration.lockedKey),
        });
    }

    private void OnClick()
    {
        if (!locked) controller.OnDifficultySelected(Difficulty);
    }
}
