using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>The pictures of a bridge: its beginning, one step, and its end.</summary>
public sealed class PeripheralBridgeModel : Component
{
    // One for each of the sprites.
    [NameOf("sprite")] public string[] verticalTiles = [], downTiles = [], horizontalTiles = [], diagonalTiles = [];
    public Sprite[] spriteTiles = [];

    public void SetBridgeType(BridgeType type, Vector2 direction)
    {
        var tiles = direction.Y < 0 ? downTiles : GetTiles(type);
        for (var i = 0; i < spriteTiles.Length && i < tiles.Length; i++)
        {
            spriteTiles[i].SetSprite(SpriteCache.Instance.GetSprite(tiles[i]));
            spriteTiles[i].FlipX = direction.X < 0;
        }
    }

    public string[] GetTiles(BridgeType type) => type switch
    {
        BridgeType.Vertical => verticalTiles,
        BridgeType.Horizontal => horizontalTiles,
        _ => diagonalTiles,
    };
}
