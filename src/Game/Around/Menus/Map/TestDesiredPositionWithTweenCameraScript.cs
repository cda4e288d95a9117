namespace Quellmarch.Menus;

/// <summary>Moves the camera of the map to a place and back to the center. Meanwhile, the player can't drag it.</summary>
public sealed class TestDesiredPositionWithTweenCameraScript : Component
{
    public float tweenTime = 1;
    public Easing tweenType = Easing.QuadOut;
    public MapPanAndZoom cameraPan = null!;

    private Vector2 place;

    public void CenterOnPoint(Vector2 point, Vector2 offset)
    {
        cameraPan.Enabled = false;
        Move(point + offset, tweenTime, tweenType);
    }

    public void RecoverCenter() => RecoverCenter(tweenTime, tweenType);

    public void RecoverCenter(float duration, Easing ease) => Move(Vector2.Zero, duration, ease).OnComplete(() =>
    {
        cameraPan.Enabled = true;
        Enabled = false;
    });

    protected override void OnLateFrame() => cameraPan.MoveInstantly(place);

    private Tween Move(Vector2 to, float duration, Easing ease)
    {
        Work.Cancel(Object);
        return Tween.Value(Object, place = cameraPan.Place, to, duration, at => place = at).Ease(ease);
    }
}
