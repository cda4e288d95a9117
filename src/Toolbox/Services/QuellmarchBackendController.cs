using System.Threading.Tasks;

namespace Quellmarch.Toolbox;

/// <summary>An analytics service that also passes on links that were opened to reach this game.</summary>
public interface AnalyticsBackend
{
    const string Available = "available";

    event Action<Uri?>? DynamicLinkReceived;

    /// <summary>Checks and repairs everything it needs. Returns <see cref="Available"/> or a description of the problem.</summary>
    Task<string> CheckAndFixDependencies();
}

/// <summary>Starts the analytics service once for the whole program. No build has such a service yet, and no scene uses this component.</summary>
public sealed class QuellmarchBackendController : Component
{
    public static readonly string instanceObjectName = "~QuellmarchBackendController";

    private static QuellmarchBackendController? instance;

    private AnalyticsBackend? heard; // the service whose links it listens to

    public static QuellmarchBackendController Instance
    {
        get
        {
            if (instance == null) new SceneObject(instanceObjectName).Add<QuellmarchBackendController>();
            return instance!;
        }
    }

    /// <summary>Null in builds without one.</summary>
    public static AnalyticsBackend? Backend { get; set; }

    public bool IsInitialized { get; private set; }

    protected override void OnCreate()
    {
        instance = this;
        Object.Name = instanceObjectName;
        Object.KeepAcrossScenes();
        Work.Start(this, Initialize());
    }

    protected override void OnDestroy()
    {
        if (heard != null) heard.DynamicLinkReceived -= OnDynamicLink;
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>Links don't trigger anything yet. The part after the question mark can be secret.</summary>
    private static void OnDynamicLink(Uri? link)
    {
        if (link is { IsAbsoluteUri: true }) Log.Info($"### DEBUG ### -- Received DYNAMIC LINK {link.GetLeftPart(UriPartial.Path)}");
    }

    private IEnumerator<Wait> Initialize()
    {
        var checking = Backend?.CheckAndFixDependencies() ?? Task.FromResult("not available");
        do yield return Wait.Frame;
        while (!checking.IsCompleted);

        var outcome = checking.IsCompletedSuccessfully ? checking.Result : checking.Exception?.GetBaseException().Message;
        if (outcome == AnalyticsBackend.Available)
        {
            heard = Backend!;
            heard.DynamicLinkReceived += OnDynamicLink;
        }
        else Log.Error($"The dependencies of the analytics service are unresolved: {outcome}");

        IsInitialized = true;
    }
}
