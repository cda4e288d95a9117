using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>A box beside a quick menu.</summary>
public interface QuickMenuActionTooltip : IEngineObject
{
    /// <summary>Returns it to its pool.</summary>
    void Destroy();

    void Show();

    /// <summary>Calls back when it has been read.</summary>
    void Show(Action<QuickMenuActionTooltip> onCompleted);

    void Hide();

    /// <summary>Without a text the line is left out.</summary>
    void SetTitle(string? text);

    /// <summary>Without a text the one before stays.</summary>
    void SetDescription(string? text);

    /// <summary>Without a text the line is left out.</summary>
    void SetFlavour(string? text);

    /// <summary>The key that presses the button; null shows none.</summary>
    void SetHotkey(string? key);

    /// <summary>It lies wherever there is room, rather than move the view.</summary>
    void KeepView();

    /// <summary>Stays just outside of these bounds around a menu.</summary>
    void SetFollowingObject(SceneObject followingObject, Bounds bounds);
}
