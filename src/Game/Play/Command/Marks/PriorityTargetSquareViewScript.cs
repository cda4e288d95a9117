using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Command;

/// <summary>Four pulsing corners around the target, in this order: lower left, lower right, upper left, upper right.</summary>
public class PriorityTargetSquareViewScript : PriorityTargetViewScript
{
    private const float AnimationTime = 0.4f;
    private const float MovementFactor = 0.95f;
    private const float Margin = 4; // between the target's body and the corners

    public float scaleUnits = 1;
    public float scaleStructures = 1;

    /// <summary>Targets larger than this have the big corners.</summary>
    public Vector2 minBoundsToBigSize = new(80, 80);

    [NameOf("sprite")] public string uiTargetBig = "ui_attack_target_big";
    [NameOf("sprite")] public string uiTargetSmall = "ui_attack_target_small";

    protected readonly List<Sprite> borders = [];

    public override void SetTarget(TargetableBehaviour target, PlayerControllerBase player)
    {
        base.SetTarget(target, player);
        var bounds = Exists(boundsProvider) ? boundsProvider.GetBounds() : target.bounds;
        bounds.Extents += new Vector3(Margin, Margin, 0);
        var isBig = bounds.Size.X > minBoundsToBigSize.X || bounds.Size.Y > minBoundsToBigSize.Y;
        for (var i = 0; i < borders.Count; i++)
        {
            var (isRight, isUpper) = (i % 2 == 1, i / 2 == 1);
            Configure(i, isRight ? -1 : 1, isUpper ? -1 : 1, isRight ? bounds.Max.X : bounds.Min.X, isUpper ? bounds.Max.Y : bounds.Min.Y, isBig);
        }
    }

    public void Configure(int corner, float scaleX, float scaleY, float x, float y, bool isBig)
    {
        var border = borders[corner];
        border.SetSprite(SpriteCache.Instance.GetSprite(isBig ? uiTargetBig : uiTargetSmall));
        border.Transform.LocalScale = new Vector3(new Vector2(scaleX, scaleY) * (isBig ? scaleStructures : scaleUnits), 1);
        var holder = border.Transform.Parent!.Object;
        Work.Cancel(holder);
        holder.Transform.LocalPosition = new Vector3(x, y, 0);
        Tween.MoveLocal(holder, new Vector3(x * MovementFactor, y * MovementFactor, 0), AnimationTime).Ease(Easing.QuadInOut).PingPong();
    }

    public override void Show()
    {
        base.Show();
        SetCornersActive(true);
    }

    public override void Hide()
    {
        base.Hide();
        SetCornersActive(false);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        CancelTweens();
    }

    public virtual void CancelTweens()
    {
        foreach (var border in borders) Work.Cancel(border.Transform.Parent!.Object);
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < Transform.ChildCount; i++) borders.Add(Transform.Child(i).Object.GetInChildren<Sprite>()!);
    }

    private void SetCornersActive(bool active)
    {
        foreach (var border in borders) border.Visible = active;
    }
}
