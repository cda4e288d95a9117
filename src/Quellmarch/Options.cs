using System.Globalization;
using System.Text.RegularExpressions;
using Quellmarch.Developer;
using Quellmarch.Meta;

namespace Quellmarch.Program;

/// <summary>The options on the command line.</summary>
public sealed class Options
{
    private const string LinkStart = "quellmarch://";
    private const int HelpWidth = 125; // in characters

    private static readonly Option[] all =
    [
        new("--scene NAME", "starts with that scene; several with commas between them are shown one after the other, each for --seconds; trials/ means all scenes of that folder",
            static (o, value) => IsText(o.Scene = value)),
        new("--developer", "brings the keys F1 (the ground and the lanes), F2 (what the stage does), F3 and F4 (panels to change the game); --scene does too",
            static (o, _) => o.Developer = true),
        new("--seconds N", "ends after N seconds of play",
            static (o, value) => (o.Seconds = Number(value)) > 0),
        new("--speed N", "runs N times as fast",
            static (o, value) => (o.Speed = Number(value)) > 0),
        new("--screenshot FILE", "ends after --seconds (2 if not given) with a PNG of the window; frames last 1/60 s, however long they take",
            static (o, value) => IsText(o.Screenshot = value)),
        new("--seed N", "begins the random numbers at N",
            static (o, value) => ulong.TryParse(value, CultureInfo.InvariantCulture, out o.seed)),
        new("--data FOLDER", "keeps settings and progress there; each running game needs a folder of its own",
            static (o, value) => IsText(o.Data = value)),
        new("--first-picture S", "ends when scene S is first seen, and prints how old the program is by then",
            static (o, value) => IsText(o.FirstPicture = value)),
        new("--headless", "no window and no waiting: as fast as the machine allows",
            static (o, _) => o.Headless = true),
        new("--check", "makes what is missing, checks all content and prints its mistakes; the exit status is 1 if there are any",
            static (o, _) => o.ChecksContent = true),
        new("--roll-call FOLDER", "compares the content with what came up in all runs that had this folder in the environment variable SIGHTINGS, and prints what never did. Its input lists what may stay away, and why",
            static (o, value) => IsText(o.RollCall = value)),
        new("--scenes", "prints the names of all scenes",
            static (o, _) => o.ListsScenes = true),
        new("--soak MINUTES", "lets each war and each boss go on for so long without a window, with a sum for each minute: equal seeds, equal sums",
            static (o, value) => (o.SoakMinutes = Count(value)) > 0),
        new("--crashes N", "kills a game that saves without pause N times, and looks for what was lost",
            static (o, value) => (o.Crashes = Count(value)) > 0),
        new("--save-on", "is that game: it saves in the folder of --data until it is killed or its input ends",
            static (o, _) => o.SavesOn = true),
        new("--stage NAME", "lets scripted players win and lose that stage without a window, and tells what happened; several with commas between them are played one after the other",
            static (o, value) => (o.Stages = value.Split(',')).All(StagePlayers.Stages.Contains)),
        new("--difficulty D", "then only the one who should win plays, on Easy, Normal, Veteran or Impossible",
            static (o, value) => (o.Difficulty = Named<GameDifficulty>(value)) != null),
        new("--careless", "then that player notices everything some seconds late, and uses neither hero powers nor tower specials",
            static (o, _) => o.IsCareless = true),
        new("--clicks", "then that player also right-clicks the weakest enemy in reach of each squad, every few seconds",
            static (o, _) => o.ClicksEnemies = true),
        new("--watched", "then that player gives no orders for 20 s, each time from a later moment on, and it prints what that cost on Normal: where it costs nothing, players only watch. With --difficulty, one run is enough: that of --seed",
            static (o, _) => o.IsWatched = true),
        new("--idle MINUTES", "then nobody plays, for so long: that must not win",
            static (o, value) => (o.IdleMinutes = Count(value)) > 0),
        new("--order O", "then somebody plays who ignores the story, and does what is Farthest or Nearest first. Nobody of theirs can fall",
            static (o, value) => (o.Order = Named<WaywardOrder>(value)) != null),
        new("--victories N", "then the player owns the upgrades and the hero level that N stages of the campaign and their missions pay for. If not given: on Veteran the stages before this one, on Impossible the whole campaign, on Easy and Normal none",
            static (o, value) => (o.Victories = Count(value)) >= 0),
        new("--upgraded", "then the player owns what the stages before this one pay for, on every difficulty",
            static (o, _) => o.HasUpgrades = true),
        new("--balance FILE", "plays every battle, or those of --stage, five times on each difficulty, and renews their lines in that table",
            static (o, value) => IsText(o.Balance = value)),
        new("--against-script FILE", "plays every battle, or those of --stage, in both ways of --order, and renews their lines in that table",
            static (o, value) => IsText(o.AgainstScript = value)),
        new("--processes N", "then plays N battles at the same time; if not given, one for each processor",
            static (o, value) => (o.Processes = Count(value)) > 0),
        new("--damage FILE", "measures who hurts whom, and writes the table. The exit status is 1 if somebody can't hurt an enemy, or doesn't shoot as fast as the settings say, and there is no reason for it",
            static (o, value) => IsText(o.Damage = value)),
        new("--words FILE", "renews the list of all words for stories at the end of that page",
            static (o, value) => IsText(o.Words = value)),
        new("--pictures FOLDER", "keeps there what --stage shows: goals, cards, films and how it ends; of several scenes a picture each, and all of them small on a few sheets",
            static (o, value) => IsText(o.Pictures = value)),
        new("--record FOLDER", "writes down there all sounds and songs that --stage plays, with a summary of all battles in that folder and pictures of how loud they were",
            static (o, value) => IsText(o.Record = value)),
        new("--newcomer FOLDER", "somebody who has never played starts the game there and wins his first battle by clicks; it keeps pictures of all that he is shown. The next time he looks whether everything he has won is still there",
            static (o, value) => IsText(o.Newcomer = value) && IsText(o.Data = NewcomerRun.DataOf(value))),
        new("--toddler FOLDER", "clicks, drags and keys without a plan, all over the game, for --seconds (600 if not given); its data and a list of all it did are kept in the folder. Equal seeds do the same; with even ones everything is unlocked",
            static (o, value) => IsText(o.Toddler = value)),
        new("--help", "this text",
            static (o, _) => o.AsksForHelp = true),
    ];

    private ulong seed = (ulong)Environment.TickCount64;

    public static string Help => $"""
        Quellmarch [options] [{LinkStart}LINK]
        {string.Join('\n', all.Select(static option => option.Explain(column: 25)))}
        With --seconds, --screenshot or --headless the exit status is 1 if an error was logged.
        """;

    public string? Scene { get; private set; }
    public double? Seconds { get; private set; }
    public double Speed { get; private set; } = 1;
    public string? Screenshot { get; private set; }
    public ulong Seed => seed;
    public string? Data { get; private set; }

    /// <summary>The link that the system passes when the player opens one of ours; empty for other starts.</summary>
    public string Link { get; private set; } = "";
    public string? FirstPicture { get; private set; }
    public bool Developer { get; private set; }
    public bool Headless { get; private set; }
    public bool AsksForHelp { get; private set; }
    public bool ChecksContent { get; private set; }
    public string? RollCall { get; private set; }
    public bool ListsScenes { get; private set; }
    public int SoakMinutes { get; private set; }
    public int Crashes { get; private set; }
    public bool SavesOn { get; private set; }

    /// <summary>Empty if none was named.</summary>
    public IReadOnlyList<string> Stages { get; private set; } = [];
    public bool IsCareless { get; private set; }

    public bool ClicksEnemies { get; private set; }

    public bool IsWatched { get; private set; }

    /// <summary>Null if not given.</summary>
    public int? Victories { get; private set; }

    /// <summary>The player owns what somebody has who reaches the stage for the first time.</summary>
    public bool HasUpgrades { get; private set; }
    public string? Balance { get; private set; }
    public string? Damage { get; private set; }
    public string? Words { get; private set; }
    public string? AgainstScript { get; private set; }

    /// <summary>The battles are played in this order, and not as their story wants it. Null if not given.</summary>
    public WaywardOrder? Order { get; private set; }
    public int Processes { get; private set; } = Environment.ProcessorCount;
    public string? Pictures { get; private set; }
    public string? Record { get; private set; }
    public GameDifficulty? Difficulty { get; private set; }
    public int IdleMinutes { get; private set; }
    public string? Newcomer { get; private set; }
    public string? Toddler { get; private set; }

    /// <summary>Such runs leave the player's data alone, and their exit status says whether something went wrong.</summary>
    public bool IsTrial => Headless || ShowsSeveral || FirstPicture != null || Seconds != null || Screenshot != null || SoakMinutes > 0 || SavesOn
        || Stages.Count > 0 || Balance != null || AgainstScript != null || Damage != null;

    /// <summary>Whether several scenes are shown, one after the other.</summary>
    public bool ShowsSeveral => Scene != null && (Scene.Contains(',') || Scene.EndsWith('/'));

    /// <summary>Null if the arguments are invalid; the error then says why.</summary>
    public static Options? Parse(string[] arguments, out string error)
    {
        var options = new Options();
        error = "";
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i] == "-h" ? "--help" : arguments[i];
            if (name.StartsWith(LinkStart, StringComparison.OrdinalIgnoreCase)) options.Link = name;
            else if (Array.Find(all, option => option.Name == name) is not { } option) error = $"There is no option {name}.";
            else if (!option.HasValue) option.Take(options, "");
            else if (++i == arguments.Length) error = $"{name} lacks its value.";
            else if (!option.Take(options, arguments[i])) error = $"{name} can't be \"{arguments[i]}\".";
            if (error != "") return null;
        }

        if (options is { SavesOn: true, Data: null }) error = "--save-on needs a folder: --data FOLDER.";
        if (options is { Headless: true, Screenshot: not null }) error = "--screenshot needs the window that --headless leaves out.";
        return error == "" ? options : null;
    }

    private static bool IsText(string value) => value != "";

    /// <summary>-1 if it is no whole number.</summary>
    private static int Count(string value) => int.TryParse(value, CultureInfo.InvariantCulture, out var count) ? count : -1;

    private static double Number(string value) =>
        double.TryParse(value, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : 0;

    /// <summary>Null if no value has that name. TryParse also takes any number.</summary>
    private static T? Named<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, ignoreCase: true, out var value) && Enum.IsDefined(value) ? value : null;

    /// <param name="Usage">The name and, if it has one, what its value is.</param>
    /// <param name="Take">Keeps the value. Returns whether it is possible.</param>
    private sealed record Option(string Usage, string Help, Func<Options, string, bool> Take)
    {
        public string Name => Usage.Split(' ')[0];

        public bool HasValue => Usage != Name;

        /// <summary>The help's line or lines for it.</summary>
        public string Explain(int column)
        {
            var lines = Regex.Matches(Help, $"(.{{1,{HelpWidth}}})( |$)").Select(static line => line.Groups[1].Value);
            return $"  {Usage}".PadRight(column) + string.Join("\n".PadRight(column + 1), lines);
        }
    }
}
