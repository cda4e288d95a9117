using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>The ring under a selected unit.</summary>
public class SelectorViewScript : Component, Poolable
{
    private static readonly Color hostile = new(1, 0.2f, 0, 0.78f);
    private static readonly Color own = new(0.4f, 1, 1, 1);

    [NameOf("sprite")] public string selectorBigSpriteName = "unit_selected_0001";
    [NameOf("sprite")] public string selectorNormalSpriteName = "unit_selected_0002";

    private UnitScript? unit;
    private Sprite sprite = null!;

    public virtual void Configure(UnitScript unit)
    {
        this.unit = unit;
        var targetable = unit.Get<TargetableBehaviour>();
        var isNormal = targetable != null && targetable.unitSize is UnitSize.Small or UnitSize.Medium;
        sprite.SetSprite(SpriteCache.Instance.GetSprite(isNormal ? selectorNormalSpriteName : selectorBigSpriteName));
        sprite.Color = targetable != null && targetable.playerName == Players.PLAYER_1 ? hostile : own;
        Follow();
    }

    public void OnPooled() => unit = null;

    protected override void OnCreate() => sprite = Get<Sprite>()!;

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (unit != null) Transform.SetPosition2(unit.Transform.Shown.ToVector2());
    }
}
