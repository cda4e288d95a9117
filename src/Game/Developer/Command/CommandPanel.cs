using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Deploys squads of all kinds, orders the selected one, and shows what is left to pay with.</summary>
internal sealed class CommandPanel : Component
{
    private const string Help = "Select squads by click or rectangle, with Shift several. The right button sends them.";
    private const int Columns = 7;
    private const float MessageSeconds = 3;
    private const int Gift = 100;

    private static readonly Vector2 ButtonSize = new(126, 42);

    public SquadCommands commands = null!;

    /// <summary>Offers to try the controls of a phone.</summary>
    public PhoneTrial? phone;

    /// <summary>Offers energy and sight for nothing.</summary>
    public bool hasGifts = true;

    private ArmyPlayerController player = null!; // from the start on
    private Image panel = null!;
    private Label purse = null!, message = null!;
    private float messageAge = MessageSeconds;
    private int buttons;

    private Vector2 Size => new(Columns * ButtonSize.X + 32, phone != null ? 194 : hasGifts ? 150 : 106);

    protected override void OnStart()
    {
        player = commands.player;
        var canvas = Widgets.Canvas("Canvas");
        canvas.Object.Add<GameCanvasBlockScript>();
        panel = Widgets.Panel(canvas, "", 0, 0, Size.X, Size.Y);
        panel.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 8), Size);
        purse = AddLine(TextAlign.Left);
        message = AddLine(TextAlign.Right);
        foreach (var action in player.Get<PlayerActionsContainer>()!.GetAllActions())
            if (action.TooltipKey != null && !player.IsLocked(action)) AddButton($"{NameOf(action)} {action.EnergyCost:0}", Tone.Blue, () => Deploy(action));
        AddButton("Stop", Tone.Gold, commands.Stop);
        AddButton("Recall", Tone.Gold, commands.Recall);
        if (!hasGifts) return;
        AddButton($"Energy +{Gift}", Tone.Green, () => player.GiveEnergyReward(Gift));
        AddButton("Point +1", Tone.Green, () => player.GiveCommandPointReward(1));
        AddButton("Fog", Tone.Green, new FogSwitch().Next);
        if (phone != null) AddButton("Phone / mouse", Tone.Green, phone.Switch);
    }

    protected override void OnFrame()
    {
        purse.Text = $"Energy {player.energy!.GetCurrentEnergy():0}    Command points {player.currentCommandPoints}/{player.totalCommandPoints}";
        messageAge += Time.UnscaledDelta;
        if (messageAge < MessageSeconds) return;
        (message.Text, message.Color) = (Help, Color.FromHex(0xc3cff0));
    }

    private static string NameOf(PlayerAction action) => Localization.GetLocalizedString($"TOOLTIP_UNIT_DEPLOY_{action.TooltipKey}_TITLE");

    private Label AddLine(TextAlign align)
    {
        var line = Widgets.Label(panel, "", 16, 0, Size.Y / 2 - 27, Size.X - 48, 24);
        line.Style.Align = align;
        return line;
    }

    private void AddButton(string text, Tone tone, Action clicked)
    {
        var place = new Vector2((buttons % Columns - (Columns - 1) / 2f) * ButtonSize.X, Size.Y / 2 - 63 - buttons / Columns * (ButtonSize.Y + 2));
        Widgets.Button(panel, text, tone, place.X, place.Y, ButtonSize.X - 4, ButtonSize.Y).Clicked.Add(clicked);
        buttons++;
    }

    private void Deploy(PlayerAction action)
    {
        var refusal = player.IsLocked(action) ? "This stage doesn't allow them." : player.CanPerformAction(action) switch
        {
            PlayerActionPerformResult.ERROR_COMMAND_POINTS => "No command point is free.",
            PlayerActionPerformResult.ERROR_ENERGY => $"Not enough energy: they cost {action.EnergyCost:0}.",
            _ => null,
        };
        if (refusal == null) commands.Deploy(action);
        else (message.Text, message.Color, messageAge) = (refusal, Utils.BUTTON_COST_DISABLED_COLOR, 0);
    }
}
