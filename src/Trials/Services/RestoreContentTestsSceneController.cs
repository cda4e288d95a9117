using Quellmarch.App;

namespace Quellmarch.Developer;

/// <summary>Opens a link as if the system had passed it on. A local server knows the content that belongs to it.</summary>
[Order(-1000)]
internal sealed class RestoreContentTestsSceneController : Component
{
    public RestoreContentServiceController controller = null!;
    public string testPendingOpenUrl = "quellmarch://restore?token=1234";

    private TestServer server = null!;
    private OpenUrlServiceMock openUrlService = null!;

    protected override void OnCreate()
    {
        server = new TestServer { Text = """{ "heroes": ["hero_gunslinger"], "extraCredits": 500 }""" };
        openUrlService = Object.Add<OpenUrlServiceMock>();
        (controller.serverUrl, controller.openUrlService) = (server.Address, openUrlService);
    }

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.U, "a link brings a hero back, once", () =>
    {
        openUrlService.pendingUrl = testPendingOpenUrl;
        controller.CheckRestoreContentPending();
    });

    protected override void OnDestroy() => server.Dispose();
}
