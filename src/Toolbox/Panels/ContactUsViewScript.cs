using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>Asks for the subject of the player's message.</summary>
public sealed class ContactUsViewScript : WindowViewScript
{
    public ContactUsBehaviour contactUsBehaviour = null!;

    /// <summary>In the order of <see cref="ContactEmailTag"/>.</summary>
    public List<Button> contactButtonsList = [];

    [Authored] private Button? _closeButton;
    [Authored] private WindowTransitionAnimatorImpl _windowTransition = null!;

    private Action? _onCloseCallback;

    public void Show(Action closed)
    {
        _onCloseCallback = closed;
        Activate();
        _windowTransition.Open();
    }

    public override void Close()
    {
        if (canvasGroup != null) canvasGroup.Interactable = false;
        _windowTransition.Close(_ =>
        {
            Deactivate();
            _onCloseCallback?.Invoke();
        });
    }

    protected override void OnStart()
    {
        if (_closeButton != null) _closeButton.Clicked.Add(Close);
        foreach (var tag in Enum.GetValues<ContactEmailTag>())
            contactButtonsList[(int)tag].Clicked.Add(() => contactUsBehaviour.SendContactUsEmail(tag));
    }
}
