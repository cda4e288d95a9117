namespace Quellmarch.Battlefield;

/// <summary>Remembers which cells it marked, so that it can unmark exactly those.</summary>
internal sealed class UnitVisionGridImplementation(PlayerVisionGridImplementation playerVision) : UnitVision
{
    private float range; // 0 marks nothing
    private GridCoordinates myCoordinates;

    public void Update(Vector2 position, float range)
    {
        var cell = playerVision.WorldToGrid(position);
        if (cell == myCoordinates && range == this.range) return;
        Remove();
        playerVision.MarkVisionCount(cell, range, 1);
        (myCoordinates, this.range) = (cell, range);
    }

    public void Remove()
    {
        playerVision.MarkVisionCount(myCoordinates, range, -1);
        range = 0;
    }
}
