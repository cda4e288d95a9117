namespace Quellmarch.Game.Tests.Presentation;

public sealed class AssetsConfigurationTests
{
    [Theory]
    [InlineData(326, 2048, 8192, "-hd")]
    [InlineData(240, 1024, 4096, "-hd")]
    [InlineData(326, 1023, 8192, "-sd")]
    [InlineData(320, 4096, 2048, "-sd")]
    [InlineData(200, 4096, 8192, "-sd")]
    [InlineData(9, 1, 1, "-sd")]
    public void A_device_gets_the_best_sheets_that_it_can_hold(float dpi, int memory, int texture, string suffix)
    {
        var chosen = new AssetsConfigurationProvider().GetConfigurationForDevice(new AssetsConfigurationProvider.DeviceInfo(dpi, memory, texture));

        Assert.Equal((suffix, suffix == "-hd" ? 2 : 1), (chosen.scalingVariantSuffix, chosen.pixelsPerMeter));
    }
}
