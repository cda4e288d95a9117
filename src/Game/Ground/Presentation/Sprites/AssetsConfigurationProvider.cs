using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Chooses the set of sprite sheets that suits a device.</summary>
public sealed class AssetsConfigurationProvider
{
    private const string Folder = "Spritesheets/iPad/";

    // The first one works on every device; the others are sorted by ascending density.
    private readonly AssetsLocationConfiguration[] configurations =
    [
        new()
        {
            dpi = 160, minSystemMemory = 0, rootFolder = Folder, scalingVariantSuffix = "-sd", pixelsPerMeter = 1,
            maxTextureSize = 2048, minZoomFactor = 0.7f, maxZoomFactor = 1.3f, assetsBundleVariants = ["sd"],
        },
        new()
        {
            dpi = 240, minSystemMemory = 1024, rootFolder = Folder, scalingVariantSuffix = "-hd", pixelsPerMeter = 2,
            maxTextureSize = 4096, minZoomFactor = 0.7f, maxZoomFactor = 1.3f, assetsBundleVariants = ["hd"],
        },
    ];

    /// <summary>The memory is in megabytes, the largest texture size in pixels.</summary>
    public readonly record struct DeviceInfo(float dpi, int systemMemorySize, int maxTextureSize);

    public AssetsLocationConfiguration GetConfigurationForDevice(float screenDpi)
    {
        var memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024);
        return GetConfigurationForDevice(new DeviceInfo(screenDpi, (int)Math.Min(memory, int.MaxValue), Screen.MaxTextureSize));
    }

    public AssetsLocationConfiguration GetConfigurationForDevice(DeviceInfo device)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log("Finding best configuration for Screen DPI: " + device.dpi);
        var best = configurations[0];
        foreach (var configuration in configurations.AsSpan(1))
        {
            if (device.dpi < configuration.dpi) break;
            if (SupportsConfigurationMinMemorySize(device, configuration) && SupportsConfigurationTextureSize(device, configuration))
                best = configuration;
        }
        return best;
    }

    public bool SupportsConfigurationMinMemorySize(DeviceInfo device, AssetsLocationConfiguration configuration) =>
        device.systemMemorySize >= configuration.minSystemMemory;

    public bool SupportsConfigurationTextureSize(DeviceInfo device, AssetsLocationConfiguration configuration) =>
        configuration.maxTextureSize <= device.maxTextureSize;
}
