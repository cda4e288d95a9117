namespace Quellmarch.Hud;

/// <summary>A box beside a quick menu.</summary>
public interface QuickMenuActionTooltip : IEngineObject
{
    /// <summary>Returns it to its pool.</summary>
    void Destroy();

    void Show();

    /// <summary>Calls back when the player has had time to read it.</summary>
    void Show(Action<QuickMenuActionTooltip> onCompleted);

    void Hide();

    /// <summary>If there is no text, the line is left out.</summary>
    void SetTitle(string? text);

    /// <summary>If there is no text, the previous one stays.</summary>
    void SetDescription(string? text);

    /// <summary>If there is no text, the line is left out.</summary>
    void SetWarning(string? text);

    /// <summary>If there is no text, the line is left out.</summary>
    void SetFlavour(string? text);

    /// <summary>What the player has to do now. If there is no text, the line is left out.</summary>
    void SetNextStep(string? text);

    /// <summary>The key that presses the button; null for none.</summary>
    void SetHotkey(string? key);

    /// <summary>The box is placed where there is room, so that the view doesn't have to move.</summary>
    void KeepView();

    /// <summary>Stays just outside these bounds around a menu.</summary>
    void SetFollowingObject(SceneObject followingObject, Bounds bounds);
}
