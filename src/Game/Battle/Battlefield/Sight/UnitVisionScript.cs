namespace Quellmarch.Battlefield;

/// <summary>Lets a player see the area around its object while it is enabled.</summary>
public abstract class UnitVisionScript : Component
{
    private VisionSystemScript? visionSystem;
    private UnitVision? unitVision;
    private FogTextureMeshVisionObjectScript? drawn;
    private int seeingPlayer;
    private bool isLooking;
    private float rangeScale = 1;

    public abstract int GetPlayer();

    /// <summary>The transform that moves it, because reading that is faster than reading a child's.</summary>
    internal virtual Transform Place => Transform;

    public float GetVisionRange()
    {
        var owner = GetOwner();
        return GetOwnRange() * rangeScale * (owner == null ? 1 : owner.visionRangeGlobalMultiplier);
    }

    /// <summary>Lasts until the component is enabled again.</summary>
    public void AddVisionMultiplier(float factor) => rangeScale *= factor;

    public void RemoveVisionMultiplier(float factor) => rangeScale /= factor;

    internal void LookAround()
    {
        if (isLooking) unitVision!.Update(Place.Position.ToVector2(), GetVisionRange());
        else if (GetPlayer() is var player && player != Players.NO_PLAYER) Begin(player);
    }

    protected abstract float GetOwnRange();

    protected abstract PlayerControllerBase? GetOwner();

    protected override void OnCreate() => visionSystem = VisionSystemScript.Instance;

    protected override void OnEnable()
    {
        rangeScale = 1;
        if (visionSystem != null) visionSystem.Add(this);
    }

    protected override void OnDisable()
    {
        if (visionSystem != null) visionSystem.Remove(this);
        if (isLooking) unitVision!.Remove();
        drawn?.Close();
        (drawn, isLooking) = (null, false);
    }

    private void Begin(int player)
    {
        isLooking = true;
        var position = Place.Position.ToVector2();
        if (unitVision != null && player == seeingPlayer) unitVision.Update(position, GetVisionRange());
        else unitVision = visionSystem!.GetPlayerVision(seeingPlayer = player).CreateVisionUnit(position, GetVisionRange());

        var fog = FogOfWarTextureScript.Instance;
        if (fog != null) drawn = fog.CreateVision(this);
    }
}
