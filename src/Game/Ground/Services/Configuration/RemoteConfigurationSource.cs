using System.Threading.Tasks;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Fetches values and writes them to the configuration in a fixed order. Invalid values are logged and skipped.</summary>
/// <param name="runnerName">The name of the object that runs its routines. It exists from the first update until the program ends.</param>
public abstract class RemoteConfigurationSource(GameConfiguration configuration, string runnerName) : RemoteConfiguration
{
    /// <summary>The single values, in the order in which they are applied.</summary>
    protected static readonly IReadOnlyList<string> BaseKeys =
    [
        GameConfigurationConstants.PushNotificationsPermisionMinStageCompleted, GameConfigurationConstants.AdsEnabled,
        GameConfigurationConstants.AdsMapButtonEnabled, GameConfigurationConstants.RemoteContentServerUrlKey,
        GameConfigurationConstants.StagesRewardMultiplierXpKey, GameConfigurationConstants.StagesRewardMultiplierTechpointsKey,
        GameConfigurationConstants.StagesRewardMultiplierCreditsKey, GameConfigurationConstants.AchievementsRewardMultiplierTechpointsKey,
        GameConfigurationConstants.AchievementsRewardMultiplierCreditsKey, GameConfigurationConstants.LevelSelectionSnowParticlesKey,
    ];

    private ServiceBehaviour? runner;
    private Future<bool>? running;

    /// <summary>The limit for each answer from outside.</summary>
    public TimeSpan TimeLimit { get; init; } = TimeSpan.FromSeconds(10);

    protected GameConfiguration Configuration { get; } = configuration;

    protected virtual IEnumerable<string> Keys => BaseKeys;

    private string Name => GetType().Name;

    /// <summary>If an update is already running, it is returned.</summary>
    public IFuture<bool> UpdateConfiguration()
    {
        if (running != null) return running;
        if (runner == null)
        {
            runner = new SceneObject(runnerName).Add<ServiceBehaviour>();
            runner.Object.KeepAcrossScenes();
        }

        running = new Future<bool> { state = FutureState.Processing };
        var update = running;
        Work.Start(runner, Run(update));
        return update;
    }

    protected abstract Task<RemoteValues> Fetch();

    protected virtual void Apply(RemoteValues values)
    {
        foreach (var key in Keys) Set(values, key, text => Configuration.SetString(key, text));
        SetAll(values, "offer_special_", Configuration.SetSpecialOfferConfiguration);
        SetAll(values, "offer_credits_", Configuration.SetCreditOfferConfiguration);
        SetAll(values, "offer_hero_", Configuration.SetHeroOfferConfiguration);
        SetAll(values, "power_", Configuration.SetPowerOfferConfiguration);
        Set(values, "ratingSettings", Configuration.SetRatingConfiguration);
        ApplyOwn(values);
    }

    /// <summary>Applies values that not all sources have.</summary>
    protected virtual void ApplyOwn(RemoteValues values) => Set(values, "difficultySettings", Configuration.SetDifficultyConfiguration);

    protected void Set(RemoteValues values, string key, Action<string> set) => Write(key, values.GetValue(key), set);

    protected void SetAll(RemoteValues values, string prefix, Action<string> set)
    {
        foreach (var value in values.GetValues(prefix)) Write(prefix, value, set);
    }

    private void Write(string key, string? value, Action<string> set)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log($"[{Name}] {key} = {value}");
        if (!string.IsNullOrEmpty(value)) set(value);
    }

    private IEnumerator<Wait> Run(Future<bool> update)
    {
        var fetching = Guarded();
        while (!fetching.IsCompleted) yield return Wait.Frame;
        update.result = TryApply(fetching);
        running = null;
        update.state = update.result ? FutureState.Success : FutureState.Failure;

        async Task<RemoteValues> Guarded() => await Fetch().ConfigureAwait(false); // an exception thrown before the first await counts as a result too
    }

    private bool TryApply(Task<RemoteValues> fetched)
    {
        try
        {
            Apply(fetched.GetAwaiter().GetResult());
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Log($"[{Name}] Failed to update game configuration: {e.Message}");
            return false;
        }
    }
}
