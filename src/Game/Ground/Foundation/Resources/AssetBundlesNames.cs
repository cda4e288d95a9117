namespace Quellmarch.Foundation;

public static class AssetBundlesNames
{
    public const string IngameAssetsBundle = "ingameassets";
    public const string SoundsAssetsBundle = "sounds";
    public const string MapAssetsBundle = "mapassets";
}
