using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Shows a badge on a button on the map if there is something new or something to do in its window.</summary>
[Requires(typeof(LevelSelectionAlertViewScript))]
public abstract class LevelSelectionAlert : Component
{
    private LevelSelectionAlertViewScript alertView = null!;
    private bool disabled;

    protected static GameManager Game => GameManager.GetInstance();

    /// <summary>The number of things to do; 0 if they aren't counted.</summary>
    public virtual int GetNumber() => 0;

    public virtual bool CheckCondition() => !disabled;

    public void ShowAlert() => alertView.Show(GetNumber());

    public void HideAlert() => alertView.Hide();

    /// <summary>Called when the player has opened the window. The badge stays hidden until the map opens again.</summary>
    public void Disable()
    {
        disabled = true;
        HideAlert();
    }

    protected override void OnCreate() => alertView = Get<LevelSelectionAlertViewScript>()!;
}
