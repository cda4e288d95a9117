using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>
/// Handles links such as quellmarch://restore?token=abc. Their content is granted only once, and the player is told the result. Links
/// are handled one after the other.
/// </summary>
public sealed class RestoreContentServiceController : Component
{
    private const float BusyTime = 1; // the minimum time for which the progress is displayed, in seconds

    public string tokenFormat = "{0}restore/{1}";

    /// <summary>If this is empty, the edition's server is used.</summary>
    public string serverUrl = "";
    public string urlSchema = "quellmarch";

    public Template? asyncOperationDialogTemplate, messageDialogTemplate;

    /// <summary>Asks before a link replaces all progress. Without it, no link can do that.</summary>
    public Template? confirmDialogTemplate;

    /// <summary>Unwraps what the link has brought, one card after the other.</summary>
    [Carries(typeof(OfferRewardClaimSequence))] public Template? rewardClaimTemplate;

    /// <summary>The default is the program's own service.</summary>
    public OpenUrlService? openUrlService;

    private RestoreContentUrlProcessor? processor;
    private IRestoreContentService? service;
    private GameManager? game;

    /// <summary>True while a link is handled; the next one waits.</summary>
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

    // If the program is started a second time, it passes its link to this one instead of opening another window.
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
        SceneObject? patience = null;
        try
        {
            yield return Wait.Frame;
            patience = asyncOperationDialogTemplate?.Instantiate();
            yield return Wait.RealSeconds(BusyTime);
            var gift = new RestoredContent(game!);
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
                            yield break;
                        }
                        if (patience != null) patience.Destroy();
                        var (isAnswered, mayReplace) = (false, false);
                        MessageDialogFactory.ShowClearProgressConfirmDialog(confirmDialogTemplate, _ => (isAnswered, mayReplace) = (true, true),
                            _ => isAnswered = true);
                        while (!isAnswered) yield return Wait.Frame;
                        if (!mayReplace) yield break;
                    }
                    // The savegame may have changed during the request to the server.
                    isRestored = IsUsed(content.Token) || gift.Grant(content);
                }
                else EngineLog.Log("Failed when processing restore content task");
            }

            if (patience != null) patience.Destroy();
            if (gift.Rewards.Count > 0 && rewardClaimTemplate != null)
            {
                var cards = rewardClaimTemplate.Instantiate().Get<OfferRewardClaimSequence>()!;
                cards.Configure(game!);
                cards.ShowClaimOfferRewards(gift.Rewards);
                while (!cards.IsCompleted) yield return Wait.Frame;
                cards.Object.Destroy();
            }
            if (messageDialogTemplate != null)
            {
                var message = MessageDialogFactory.ShowRemoteContentResultMessage(messageDialogTemplate, isRestored);
                while (message != null && message.IsOpen) yield return Wait.Frame;
            }
        }
        finally
        {
            // after an error too: otherwise nothing would open the next link
            if (patience != null) patience.Destroy();
            IsBusy = false;
        }
    }

    private bool IsUsed(string token) => game!.GetCurrentSavegame().GetConsumedContent().GetContent(token) != null;
}
