using System.Threading.Tasks;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.App;

public sealed class QuellmarchBackendControllerTests : IDisposable
{
    private readonly List<string> said = [];

    public QuellmarchBackendControllerTests()
    {
        GameLoop.Reset();
        Log.Written.Add(Note);
    }

    public void Dispose()
    {
        Log.Written.Remove(Note);
        QuellmarchBackendController.Backend = null;
        GameLoop.Reset();
    }

    [Theory]
    [InlineData(AnalyticsBackend.Available, "https://example.org/invite")]
    [InlineData("no network", "")]
    public void Links_are_heard_only_from_a_service_that_works_and_noted_without_their_secrets(string outcome, string expected)
    {
        var backend = new TrialBackend(outcome);
        QuellmarchBackendController.Backend = backend;
        var controller = QuellmarchBackendController.Instance;
        GameLoop.Run(3);
        Assert.True(controller.IsInitialized);
        backend.Receive("https://example.org/invite?token=secret");
        Assert.Equal(expected, string.Concat(said.Where(static line => line.Contains("LINK")).Select(static line => line[(line.LastIndexOf(' ') + 1)..])));
    }

    [Fact]
    public void Without_a_service_the_game_goes_on()
    {
        var controller = QuellmarchBackendController.Instance;
        GameLoop.Run(3);
        Assert.True(controller.IsInitialized);
        Assert.Contains(said, static line => line.EndsWith("not available", StringComparison.Ordinal));
    }

    private void Note(LogEntry entry) => said.Add(entry.Message);

    private sealed class TrialBackend(string outcome) : AnalyticsBackend
    {
        public event Action<Uri?>? DynamicLinkReceived;

        public Task<string> CheckAndFixDependencies() => Task.FromResult(outcome);

        public void Receive(string link) => DynamicLinkReceived?.Invoke(new Uri(link));
    }
}
