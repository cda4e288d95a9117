using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

// Buttons that lead to any part of the fight.
public sealed partial class KarstArena
{
    private const float Wound = 5000, SkipSpeed = 8;

    private RaadBossPositionScript? Place => places.CurrentPosition == 0 ? null : places.Positions[places.CurrentPosition - 1];

    /// <summary>He has risen and isn't down again.</summary>
    public bool IsFighting => Place != null && Place.raadBoss.Object.ActiveInScene
        && Place.raadBoss.Get<TargetableBehaviour>()!.IsTargetable() && !Place.raadBoss.Get<DisableActionScript>()!.IsDisabled;

    /// <summary>By way of those in between, in a hurry; a place that isn't there means to the end.</summary>
    public void SkipTo(int position) => Work.Start(this, HurryTo(position));

    private IEnumerator<Wait> HurryTo(int position)
    {
        var speed = Time.Scale;
        Time.Scale = SkipSpeed;
        while (Rarozira != null && !GenericLogic.IsGameFinished && (places.CurrentPosition < position || !IsFighting))
        {
            if (places.CurrentPosition < position && Place != null)
            {
                if (IsFighting) Place.raadBoss.Get<HealthBehaviour>()!.Kill();
                if (Place.raadBoss.portalRaroziraRegion is var wayIn && wayIn.ActiveSelf) Rarozira.Transform.Place(wayIn.Transform.Position);
            }
            yield return Wait.Frame;
        }
        Time.Scale = speed;
    }

    private void AddTo(DebugPanelScript panel)
    {
        for (var i = 2; i <= places.Positions.Count; i++)
        {
            var position = i;
            Add($"Place {position}", () => SkipTo(position), () => places.CurrentPosition < position);
        }
        Add("Wound him", () => Place!.raadBoss.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = Wound }), () => IsFighting);
        Add("Next power", () => Place!.raadBoss.Get<RaadBossPowersActionBehaviour>()!.EndCooldown(), () => IsFighting);
        Add("His own attack", () => Place!.raadBoss.Get<RaadBossSpecialAttackScript>()!.SetReady(true), () => IsFighting);
        Add("Open the portal", () => Place!.raadBoss.Get<HealthBehaviour>()!.Kill(), () => IsFighting);
        panel.AddPanelLabel("", label =>
        {
            label.Text.Text = $"Place {places.CurrentPosition}";
            return places.CurrentPosition > 0;
        });

        void Add(string title, Action press, Func<bool> canPress) => panel.AddButton(title, _ => press(), button => button.SetActive(canPress()));
    }
}
