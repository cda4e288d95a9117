using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Shows the languages. The selected one is applied when the dialog closes, no matter how.</summary>
public sealed class LanguageSelectionDialogScript : WindowViewScript
{
    public Button closeButton = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public SceneObject itemsContainer = null!;

    [Carries(typeof(LanguageItemScript))] public Template itemTemplate = null!;

    private readonly List<LanguageItemScript> itemScripts = [];
    private LanguageItemScript? selectedLanguageScript;

    public Event<LanguageSelectionDialogScript> EventConfirmation { get; } = new();

    public LanguageItemInfo? SelectedLanguage => selectedLanguageScript == null ? null : selectedLanguageScript.Info;

    public void Init(IEnumerable<LanguageItemInfo> languages)
    {
        foreach (var language in languages)
        {
            var item = itemTemplate.Instantiate(itemsContainer).Get<LanguageItemScript>()!;
            item.Init(language);
            item.EventOnSelected.Add(HandleSelectLanguage);
            itemScripts.Add(item);
        }
    }

    public void SelectLanguage(string languageCode)
    {
        var known = itemScripts.Find(item => item.Info.id == languageCode);
        if (known != null) known.Select();
    }

    public void Show()
    {
        OpenWindow();
        windowTransition.Open();
    }

    public override void Close()
    {
        EventConfirmation.Raise(this);
        Hide();
    }

    public void Hide()
    {
        if (canvasGroup != null) canvasGroup.Interactable = false; // a second click must not confirm again
        windowTransition.Close(_ => HideWindow());
    }

    protected override void OnCreate() => closeButton.Clicked.Add(Close);

    private void HandleSelectLanguage(LanguageItemScript item)
    {
        if (item == selectedLanguageScript) return;
        if (selectedLanguageScript != null) selectedLanguageScript.Unselect();
        selectedLanguageScript = item;
    }
}
