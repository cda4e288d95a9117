/*
 * Gets the selector through its interface, puts it in its disabled state first, and shows it with
 * each key release, logging when it closes.
 */
using Quellmarch.App;

namespace Quellmarch.Developer;

internal sealed class TestComicsSelectorSceneController : Component
{
    /// <summary>Has an <see cref="IComicsSelectorView"/>.</summary>
    [Authored] private SceneObject _comicsSelector = null!;

    protected override void OnStart()
    {
        var selector = _comicsSelector.Get<IComicsSelectorView>()!;
        selector.StartDisabled();
        TrialKeys.Of(this).Released(Key.Alpha1, "the comics that were seen", () => selector.Show(static () => Log.Info("Closed")));
    }
}
