namespace Quellmarch.Battlefield;

/// <summary>Remembers which cells it marked, so that it can unmark exactly those.</summary>
internal sealed class UnitVisionGridImplementation(PlayerVisionGridImplementation playerVision) : UnitVision
{
    private float range; // 0 marks nothing
    private Vector2 position;
    private GridCoordinates myCoordinates;

    public void Update(Vector2 position, float range)
    {
        this.position = position;
        var cell = playerVision.WorldToGrid(position);
        if (cell == myCoordinates && range == this.range) return;
        Remove();
        playerVision.MarkVisionCount(cell, range, 1);
        playerVision.Add(this);
        (myCoordinates, this.range) = (cell, range);
    }

    public void Remove()
    {
        playerVision.MarkVisionCount(myCoordinates, range, -1);
        playerVision.Remove(this);
        range = 0;
    }

    public bool Lights(Vector2 place) => FogLight.IsLit(place, position, range);
}
