using System.Threading.Tasks;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Everything a platform could offer. It answers immediately, always succeeds, and forgets everything at the end of the trial.</summary>
internal sealed class TrialPlatform : IGamesPlatform, ISavedGames, ISavedGame, ICloudService, AnalyticsBackend, RemoteValuesService
{
    private readonly Dictionary<string, string> texts = [];
    private byte[] saved = [];
    private int answers;

    public event Action<Uri?>? DynamicLinkReceived;

    public int Reports { get; private set; }

    /// <summary>How often somebody wanted to know whether it is ready.</summary>
    public int Checks { get; private set; }

    /// <summary>The number of links that somebody has heard of.</summary>
    public int Links { get; private set; }

    public bool IsAuthenticated { get; private set; }

    public void Authenticate(Action<bool, string> completed)
    {
        IsAuthenticated = true;
        completed(true, "");
    }

    public void SignOut() => IsAuthenticated = false;

    public void ReportProgress(string id, double progress, Action<bool> completed)
    {
        Reports++;
        completed(true);
    }

    public void ShowAchievements() { }

    public void Open(string name, Action<SavedGameAnswer, ISavedGame?> opened) => opened(new SavedGameAnswer(true, ""), this);

    void ISavedGame.Read(Action<SavedGameAnswer, byte[]> read) => read(new SavedGameAnswer(true, ""), saved);

    void ISavedGame.Commit(byte[] content, TimeSpan playedTime, Action<SavedGameAnswer> committed)
    {
        saved = content;
        committed(new SavedGameAnswer(true, ""));
    }

    void ISavedGame.Delete() => saved = [];

    bool ICloudService.IsAvailable() => true;

    void ICloudService.Save(string key, string value) => texts[key] = value;

    string? ICloudService.Load(string key) => texts.GetValueOrDefault(key);

    void ICloudService.Delete(string key) => texts.Remove(key);

    void ICloudService.Synchronize() { }

    public void OpenLink()
    {
        if (DynamicLinkReceived == null) return;
        Links++;
        DynamicLinkReceived(new Uri("https://quellmarch.example/hero?token=secret"));
    }

    Task<string> AnalyticsBackend.CheckAndFixDependencies()
    {
        Checks++;
        return Task.FromResult(AnalyticsBackend.Available);
    }

    Task RemoteValuesService.SetDefaults() => Task.CompletedTask;

    Task RemoteValuesService.FetchAndActivate() => Task.CompletedTask;

    /// <summary>Experience counts more with each answer.</summary>
    string? RemoteValues.GetValue(string key) => key == GameConfigurationConstants.StagesRewardMultiplierXpKey ? $"{++answers}" : null;

    IEnumerable<string> RemoteValues.GetValues(string prefix) => [];
}
