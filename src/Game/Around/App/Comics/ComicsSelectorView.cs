using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

public interface IComicsSelectorView : IEngineObject
{
    void Show(Action closed);
    void StartDisabled();
}

/// <summary>Lets players watch comics again: one button for each comic, in the order of the list.</summary>
public sealed class ComicsSelectorView : WindowViewScript, IComicsSelectorView
{
    public SceneObject buttonsContainer = null!;
    public List<ComicReferenceAsset> comics = [];
    public Button? closeButton;
    public WindowTransition? windowTransition;

    private readonly List<ComicsSelectorButton> buttons = [];
    private Action? closedCallback;

    public void Show(Action closed)
    {
        closedCallback = closed;
        ReloadButtons();
        OpenWindow();
        if (Exists(windowTransition)) windowTransition.Open();
        GameManager.GetInstance().PlayerEventsService
            .NotifyEvent(new ScreenOpenEvent { screenName = "ComicsSelector", screenClass = nameof(ComicsSelectorView) });
    }

    public override void Close()
    {
        if (Exists(windowTransition)) windowTransition.Close(_ => Finish());
        else Finish();
    }

    protected override void OnCreate()
    {
        buttonsContainer.GetAllInChildren(buttons, includeInactive: true);
        for (var i = 0; i < buttons.Count; i++)
        {
            var comic = comics[i].comicTemplateName;
            buttons[i].button.Clicked.Add(() => ComicLoaderScript.LoadComicScene(comic, false, ""));
        }
        if (closeButton != null) closeButton.Clicked.Add(Close);
    }

    private void ReloadButtons()
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        for (var i = 0; i < buttons.Count; i++) buttons[i].SetLocked(!savegame.IsComicShown(comics[i].comicTemplateName));
    }

    private void Finish()
    {
        HideWindow();
        var closed = closedCallback;
        closedCallback = null;
        closed?.Invoke();
    }
}
