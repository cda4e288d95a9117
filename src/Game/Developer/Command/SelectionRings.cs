using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A ring under everybody who belongs to the selected squad.</summary>
internal sealed class SelectionRings : Component
{
    private const string RingSprite = "unit_selected_0002";

    public SquadCommands commands = null!;

    private readonly List<Sprite> rings = [];
    private readonly List<UnitScript> units = [];

    protected override void OnLateFrame()
    {
        units.Clear();
        if (commands.Squad is var squad && squad != null && squad.CanBeTouched()) squad.CollectUnits(units);
        while (rings.Count < units.Count) rings.Add(CreateRing());
        for (var i = 0; i < rings.Count; i++)
        {
            rings[i].Visible = i < units.Count;
            if (i < units.Count) rings[i].Transform.SetPosition2(units[i].Transform.Shown.ToVector2());
        }
    }

    private Sprite CreateRing()
    {
        var ring = new SceneObject("Ring", Object).Add<Sprite>();
        ring.SetSprite(SpriteCache.Instance.GetSprite(RingSprite));
        ring.Object.Add<LayerBehaviour>().SetLayer(Layer.LayerName.Decals);
        return ring;
    }
}
