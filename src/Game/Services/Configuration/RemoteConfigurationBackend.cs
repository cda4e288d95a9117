using System.Threading.Tasks;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>The part of an analytics service that keeps values for its programs.</summary>
public interface RemoteValuesService : RemoteValues
{
    Task SetDefaults();

    /// <summary>Throws when it can't; the values of the last time stay in force then.</summary>
    Task FetchAndActivate();
}

/// <summary>The same values as on the makers' server, kept by an analytics service.</summary>
/// <param name="service">Null in builds without one.</param>
public sealed class RemoteConfigurationBackend(GameConfiguration configuration, RemoteValuesService? service)
    : RemoteConfigurationSource(configuration, "~RemoteConfigurationBackend")
{
    private bool hasDefaults;
    private Exception? failure; // of the last fetch

    protected override async Task<RemoteValues> Fetch()
    {
        if (service == null) throw new InvalidOperationException("this build has no analytics service");
        if (!hasDefaults) await service.SetDefaults().WaitAsync(TimeLimit).ConfigureAwait(false);
        hasDefaults = true;
        try
        {
            failure = null;
            await service.FetchAndActivate().WaitAsync(TimeLimit).ConfigureAwait(false);
        }
        catch (Exception e)
        {
            failure = e;
        }

        return service;
    }

    /// <summary>The values of the last time are applied all the same.</summary>
    protected override void Apply(RemoteValues values)
    {
        base.Apply(values);
        if (failure != null) throw failure;
    }
}
