using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>One of the four difficulties.</summary>
[Requires(typeof(SkinButton))]
[Requires(typeof(Button))]
public sealed class DifficultySelectionButton : Component
{
    public GameDifficulty difficulty;

    /// <summary>Marks the one that is chosen.</summary>
    public SceneObject selectedImage = null!;

    public SceneObject lockImage = null!;

    public Event<GameDifficulty> EventSelected { get; } = new();

    /// <summary>What is chosen already is never locked.</summary>
    public void UpdateState(GameDifficulty current, bool unlocked)
    {
        var isCurrent = difficulty == current;
        selectedImage.SetActive(isCurrent);
        Get<SkinButton>()!.Show(isCurrent ? Tone.Gold : Tone.Blue, staysDown: isCurrent);
        SetLocked(!unlocked && !isCurrent);
    }

    public void SetLocked(bool locked)
    {
        lockImage.SetActive(locked);
        Get<Button>()!.Interactable = !locked;
    }

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(() => EventSelected.Raise(difficulty));
}
