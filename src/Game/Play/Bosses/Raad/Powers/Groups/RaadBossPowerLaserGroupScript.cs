namespace Quellmarch.Bosses;

/// <summary>A row of identical lasers at equal distances.</summary>
public sealed class RaadBossPowerLaserGroupScript : RaadBossPowerDynamicGroupScript
{
    /// <summary>One of the lasers. It contains the end of its beam.</summary>
    public Template laserBase = null!;

    /// <summary>From this object to the center of the row.</summary>
    public Vector2 rowOffset;

    /// <summary>From one laser to the next.</summary>
    public float xOffset = 100;

    private bool lasersCreated;

    public override void Init()
    {
        if (!lasersCreated) CreateLasers();
        lasersCreated = true;
        base.Init();
    }

    private void CreateLasers()
    {
        for (var i = 0; i < powersCount; i++)
        {
            var laser = laserBase.Instantiate();
            laser.Transform.SetParent(Transform);
            laser.Transform.Place(Transform.Position + new Vector3(rowOffset.X + xOffset * (i - (powersCount - 1) / 2f), rowOffset.Y, 0));
        }
    }
}
