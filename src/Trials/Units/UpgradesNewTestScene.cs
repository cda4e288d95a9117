using Quellmarch.Menus;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>A window that is shown and hidden.</summary>
internal sealed class UpgradesNewTestScene : Component
{
    public SceneObject window = null!;

    protected override void OnStart()
    {
        var (keys, transition) = (TrialKeys.Of(this), window.Get<WindowTransition>()!);
        keys.Released(Key.Alpha1, "the window opens", () => transition.Open());
        keys.Released(Key.Alpha2, "it closes", Close);
        Work.Call(this, 0.5f, Close); // it would cover these words

        void Close()
        {
            transition.Close();
            SceneObject.FindFirst<UpgradeTooltipScript>()?.Hide();
        }
    }
}
