using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>
/// Answers links such as quellmarch://restore?token=abc: what they give back is granted once, and the player is told how it went. Links are dealt
/// with one after the other.
/// </summary>
public sealed class RestoreContentServiceController : Component
{
    private const float BusyTime = 1; // seconds for which the waiting is shown at least

    public string tokenFormat = "{0}restore/{1}";

    /// <summary>The edition's, if it is empty here.</summary>
    public string serverUrl = "";
    public string urlSchema = "quellmarch";

    public Template? asyncOperationDialogTemplate, messageDialogTemplate;

    /// <summary>Asks before a link may replace all progress. Without it no link may.</summary>
    public Template? confirmDialogTemplate;

    /// <summary>The program's own, unless somebody sets another one.</summary>
    public OpenUrlService? openUrlService;

    private RestoreContentUrlProcessor? processor;
    private IRestoreContentService? service;
    private GameManager? game;

    /// <summary>While one link is dealt with, the next one waits.</summary>
    public bool IsBusy { get; private set; }

    public void SetGameManager(GameManager manager) => game = manager;

    public void SetService(IRestoreContentService other) => service = other;

    public void CheckRestoreContentPending()
    {
        if (IsBusy || processor == null || game == null || openUrlService is not { Exists: true }) return;
        if (openUrlService.GetPendingUrl() is not { Length: > 0 } url) return;
        openUrlService.ClearPendingUrl();
        EngineLog.Log("Processing pending restore content url");
        try
        {
            Work.Start(this, Restore(processor.ProcessRequestUrl(url)));
        }
        catch (Exception e) when (e is ArgumentException or NotImplementedException)
        {
            Log.Warning($"Failed to process pending url for restore content: {e.Message}");
        }
    }

    protected override void OnStart()
    {
        if (game == null) game = GameManager.GetInstance();
        processor = new RestoreContentUrlProcessorImpl(urlSchema);
        var player = game.GetCurrentSavegame().GetConsumedContent().uniqueId;
        service ??= new RestoreContentService(Object.Add<ServiceBehaviour>(), FindServer(), tokenFormat, player);
        if (!Exists(openUrlService)) openUrlService = SceneObject.FindFirst<OpenUrlService>();
    }

    // A second start of the program passes its link on while this one runs, without taking the window's place.
    protected override void OnFrame() => CheckRestoreContentPending();

    private string FindServer()
    {
        var server = game!.GameConfiguration.GetString(GameConfigurationConstants.RemoteContentServerUrlKey) is { Length: > 0 } remote ? remote
            : serverUrl.Length > 0 ? serverUrl
            : BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor.restoreServer;
        return server.Length == 0 || server.EndsWith('/') ? server : server + "/";
    }

    private IEnumerator<Wait> Restore(RestoreContentAction action)
    {
        IsBusy = true;
        yield return Wait.Frame;
        var patience = asyncOperationDialogTemplate?.Instantiate();
        yield return Wait.RealSeconds(BusyTime);
        var isRestored = IsUsed(action.token);
        if (!isRestored)
        {
            var request = service!.GetRemoteContent(action.token);
            while (request.State == FutureState.Processing) yield return Wait.Frame;
            if (request is { State: FutureState.Success } && request.GetResult() is { } content)
            {
                if (content.deleteSavegame)
                {
                    if (confirmDialogTemplate == null)
                    {
                        Log.Error("A link would replace all progress, and nobody can ask the player", this);
                        if (patience != null) patience.Destroy();
                        IsBusy = false;
                        yield break;
                    }
                    if (patience != null) patience.Destroy();
                    var (isAnswered, mayReplace) = (false, false);
                    MessageDialogFactory.ShowClearProgressConfirmDialog(confirmDialogTemplate, _ => (isAnswered, mayReplace) = (true, true),
                        _ => isAnswered = true);
                    while (!isAnswered) yield return Wait.Frame;
                    if (!mayReplace)
                    {
                        IsBusy = false;
                        yield break;
                    }
                }
                // The savegame may have changed while the server was asked.
                isRestored = IsUsed(content.Token) || new RestoredContent(game!).Grant(content);
            }
            else EngineLog.Log("Failed when processing restore content task");
        }

        if (patience != null) patience.Destroy();
        if (messageDialogTemplate != null)
        {
            var message = MessageDialogFactory.ShowRemoteContentResultMessage(messageDialogTemplate, isRestored);
            while (message != null && message.IsOpen) yield return Wait.Frame;
        }
        IsBusy = false;
    }

    private bool IsUsed(string token) => game!.GetCurrentSavegame().GetConsumedContent().GetContent(token) != null;
}
