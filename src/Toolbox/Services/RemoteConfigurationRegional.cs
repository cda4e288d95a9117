using System.Threading.Tasks;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>Uses the values of a publisher. They have already arrived when this is called, and are applied a second later.</summary>
/// <param name="regionalApp">The publisher's part of the program; null in builds without one.</param>
public sealed class RemoteConfigurationRegional(GameConfiguration configuration, RemoteValues? regionalApp)
    : RemoteConfigurationSource(configuration, "~RemoteConfigurationRegionalService")
{
    protected override IEnumerable<string> Keys => BaseKeys.Where(static key => key != GameConfigurationConstants.LevelSelectionSnowParticlesKey)
        .Append(GameConfigurationConstants.EngineRemoteSettingsOverride);

    protected override async Task<RemoteValues> Fetch()
    {
        if (regionalApp == null) throw new InvalidOperationException("this build has no publisher");
        await Task.Delay(1000).ConfigureAwait(false);
        return regionalApp;
    }

    protected override void ApplyOwn(RemoteValues values) => SetAll(values, "offer_content_", Configuration.SetContentOfferConfiguration);
}
