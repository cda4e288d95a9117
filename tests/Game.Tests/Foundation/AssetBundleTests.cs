using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class AssetBundleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("packs-test-").FullName;
    private readonly string before = Assets.PackFolder;

    public AssetBundleTests()
    {
        GameLoop.Reset();
        Assets.PackFolder = folder;
        foreach (var variant in new[] { "hd", "sd" })
        {
            Directory.CreateDirectory(Path.Combine(folder, "pictures." + variant));
            File.WriteAllText(Path.Combine(folder, "pictures." + variant, "sheet.txt"), variant);
        }
    }

    public void Dispose()
    {
        (Assets.PackFolder, AssetBundleManager.ActiveVariants) = (before, []);
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("sd", "sd")]
    [InlineData("ultra sd hd", "sd")]
    [InlineData("", "hd")]
    public void The_first_active_variant_of_a_pack_is_taken(string active, string taken)
    {
        AssetBundleManager.ActiveVariants = active.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(taken, AssetBundleManager.LoadAssetSync<TextAsset>("pictures", "sheets/sheet")!.Text);
    }

    [Fact]
    public void A_missing_asset_is_nothing_and_a_missing_pack_a_failure_that_nobody_waits_for()
    {
        AssetBundleManager.ActiveVariants = ["hd"];
        Assert.Null(AssetBundleManager.LoadAssetSync<TextAsset>("pictures", "other"));
        var failure = Assert.Throws<DirectoryNotFoundException>(() => AssetBundleManager.LoadAssetSync<TextAsset>("sounds", "other"));
        Assert.Contains("originalBundle:sounds", failure.Message);

        var load = AssetBundleManager.LoadAssetAsync<TextAsset>("sounds", "other");
        GameLoop.Run(2);
        Assert.True(load.IsDone);
        Assert.Null(load.Loaded[0]);
        Assert.Null(Utils.LoadAssetFromBundle<MultisceneAsset>("MainMenuScene", "multiscenes"));
    }
}
