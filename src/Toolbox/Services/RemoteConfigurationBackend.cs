using System.Threading.Tasks;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>The part of an analytics service that stores values for programs.</summary>
public interface RemoteValuesService : RemoteValues
{
    Task SetDefaults();

    /// <summary>Throws if it fails; the previous values then stay active.</summary>
    Task FetchAndActivate();
}

/// <summary>Uses the same values as the makers' server, but stored in an analytics service.</summary>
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

    /// <summary>Even after a failed fetch, the previous values are applied.</summary>
    protected override void Apply(RemoteValues values)
    {
        base.Apply(values);
        if (failure != null) throw failure;
    }
}
