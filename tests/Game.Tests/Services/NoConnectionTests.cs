using System.Diagnostics.Tracing;
using System.Net.Sockets;
using Quellmarch.Developer;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Services;

/// <summary>Checks that nothing leaves this computer as long as the build names no servers.</summary>
public sealed class NoConnectionTests : SceneTest
{
    [Fact]
    public void From_title_to_victory_and_back_nobody_is_asked_for_anything()
    {
        using var net = new NetWatch();
        var folder = Directory.CreateTempSubdirectory();
        Play(LoaderSceneScript.SceneName);
        using var report = new StringWriter();
        var player = Newcomer.Join(folder.FullName, report);
        while (!player.IsDone && !GameLoop.QuitRequested) GameLoop.Run(1);
        folder.Delete(recursive: true);
        Assert.True(player.IsContent, report.ToString());
        Assert.Empty(net.Attempts);

        // A connection would have been noticed.
        using var server = new TestServer();
        using var client = new TcpClient("127.0.0.1", new Uri(server.Address).Port);
        Assert.NotEmpty(net.Attempts);
    }

    /// <summary>Records each name that the process looks up and each connection that it opens, whatever code does it.</summary>
    private sealed class NetWatch : EventListener
    {
        private readonly List<string> attempts = [];

        public string[] Attempts
        {
            get
            {
                lock (attempts) return [.. attempts];
            }
        }

        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name is "System.Net.Sockets" or "System.Net.NameResolution") EnableEvents(source, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs entry)
        {
            var what = $"{entry.EventName} {string.Join(' ', entry.Payload ?? [])}";
            if (entry.EventName is not ("ConnectStart" or "ResolutionStart") || what.Contains("Unix")) return; // pipes within this computer
            lock (attempts) attempts.Add(what);
        }
    }
}
