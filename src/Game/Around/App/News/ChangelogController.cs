using System.IO;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Offers to show the latest changes if they are described in content/texts/changelog.txt.</summary>
public sealed class ChangelogController : Component
{
    private const string ChangelogText = "changelog";

    [Authored] private SceneObject _changelogContainer = null!;
    [Authored] private Button _showButton = null!;
    [Authored] private Template _messageContainerTemplate = null!;

    private string _changelogText = "";

    public IEnumerator<Wait> LoadChangeLog()
    {
        _showButton.Interactable = false;
        yield return Wait.Frame;
        _changelogText = Read();
        _changelogContainer.SetActive(_changelogText != "");
        _showButton.Interactable = true;
    }

    public void ShowChangelog() => MessageDialogFactory.ShowChangelogMessage(_messageContainerTemplate, _changelogText, static message => message.Hide());

    protected override void OnStart()
    {
        _changelogContainer.SetActive(false);
        _showButton.Clicked.Add(ShowChangelog);
        Work.Start(this, LoadChangeLog());
    }

    private static string Read()
    {
        try
        {
            return Assets.LoadText(ChangelogText)?.Text ?? "";
        }
        catch (IOException)
        {
            return ""; // a missing changelog isn't a problem
        }
    }
}
