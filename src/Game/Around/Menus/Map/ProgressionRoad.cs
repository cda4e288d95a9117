using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>The dots between two stages.</summary>
public sealed class ProgressionRoad
{
    private const string SoundPathName = "GuiMenuStageCompletedPathSound";

    /// <summary>Seconds between two dots, for all roads.</summary>
    public static float speed = 0.05f;

    private readonly List<ProgressionPoint> points = [];
    private readonly IAudiable soundPath = new AudioHandlerSoundGroup(SoundPathName);
    private Action<ProgressionRoad>? completeCallback;

    public ProgressionRoad(Template pointTemplate, SceneObject parent, IEnumerable<Vector2> positions)
    {
        foreach (var position in positions)
        {
            var point = pointTemplate.Instantiate(parent);
            point.Transform.Position = new Vector3(position, 0);
            points.Add(point.Get<ProgressionPoint>()!);
            point.SetActive(false);
        }
    }

    /// <summary>Hides all dots in these boxes permanently.</summary>
    public void ApplyMask(IReadOnlyList<Rect> boxes)
    {
        foreach (var point in points)
        {
            var place = point.Transform.Position;
            if (!boxes.Any(box => box.Contains(new Vector2(place.X, place.Y)))) continue;
            point.keepHidden = true;
            point.Object.SetActive(false);
        }
    }

    public void Reset() => points.ForEach(static point => point.Object.SetActive(false));

    public void ShowWithouthAnimation() => points.ForEach(static point => point.ShowWithoutAnimation());

    /// <summary>Shows the dots one after the other. Masked ones take the same time.</summary>
    public void Show(Action<ProgressionRoad>? completed)
    {
        completeCallback = completed;
        if (points.Count == 0)
        {
            OnAnimationComplete();
            return;
        }

        for (var i = 0; i < points.Count; i++) points[i].Show(speed, i * speed);
        Work.Call(points[0].Transform.Parent!.Object, points.Count * speed, OnAnimationComplete);
        soundPath.Play();
    }

    private void OnAnimationComplete()
    {
        soundPath.Stop();
        var completed = completeCallback;
        completeCallback = null;
        completed?.Invoke(this);
    }
}
