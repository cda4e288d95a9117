using System.Globalization;
using Quellmarch.Developer;
using Quellmarch.Meta;

namespace Quellmarch.Program;

/// <summary>The options on the command line.</summary>
public sealed class Options
{
    public const string Help = """
        Quellmarch [options] [quellmarch://LINK]
          --scene NAME       starts with that scene; several with commas between them are shown one after the other, each for --seconds;
                             trials/ means all scenes of that folder
          --developer        brings the keys F2 (what the stage does), F3 and F4 (panels to change the game); --scene does too
          --seconds N        ends after N seconds of play
          --speed N          runs N times as fast
          --screenshot FILE  ends after --seconds (2 if not given) with a PNG of the window; frames last 1/60 s, however long they take
          --seed N           begins the random numbers at N
          --data FOLDER      keeps settings and progress there; each running game needs a folder of its own
          --first-picture S  ends when scene S is first seen, and prints how old the program is by then
          --headless         no window and no waiting: as fast as the machine allows
          --check            makes what is missing, checks all content and prints its mistakes; the exit status is 1 if there are any
          --roll-call FOLDER compares the content with what came up in all runs that had this folder in the environment variable SIGHTINGS,
                             and prints what never did. Its input lists what may stay away, and why
          --scenes           prints the names of all scenes
          --soak MINUTES     lets each war and each boss go on for so long without a window, with a sum for each minute: equal seeds, equal sums
          --crashes N        kills a game that saves without pause N times, and looks for what was lost
          --save-on          is that game: it saves in the folder of --data until it is killed or its input ends
          --stage NAME       lets scripted players win and lose that stage without a window, and tells what happened; several with commas between
                             them are played one after the other
          --difficulty D     then only the one who should win plays, on Easy, Normal, Veteran or Impossible
          --careless         then that player notices everything some seconds late, and uses neither hero powers nor tower specials
          --idle MINUTES     then nobody plays, for so long: that must not win
          --order O          then somebody plays who ignores the story, and does what is Farthest or Nearest first. Nobody of theirs can fall
          --victories N      then the player owns the upgrades and the hero level that N stages of the campaign and their missions pay for. If not
                             given: on Veteran the stages before this one, on Impossible the whole campaign, on Easy and Normal none
          --upgraded         then the player owns what the stages before this one pay for, on every difficulty
          --balance FILE     plays every battle, or those of --stage, five times on each difficulty, and renews their lines in that table
          --against-script FILE
                             plays every battle, or those of --stage, in both ways of --order, and renews their lines in that table
          --processes N      then plays N battles at the same time; if not given, one for each processor
          --damage FILE      measures who hurts whom, and writes the table. The exit status is 1 if somebody can't hurt an enemy, or doesn't shoot as
                             fast as the settings say, and there is no reason for it
          --words FILE       renews the list of all words for stories at the end of that page
          --pictures FOLDER  keeps there what --stage shows: goals, cards, films and how it ends; of several scenes a picture each,
                             and all of them small on a few sheets
          --record FOLDER    writes down there all sounds and songs that --stage plays, with a summary of all battles in that folder
                             and pictures of how loud they were
          --newcomer FOLDER  somebody who has never played starts the game there and wins his first battle by clicks; it keeps pictures of all
                             that he is shown. The next time he looks whether everything he has won is still there
          --toddler FOLDER   clicks, drags and keys without a plan, all over the game, for --seconds (600 if not given); its data and a list of
                             all it did are kept in the folder. Equal seeds do the same; with even ones everything is unlocked
          --help             this text
        With --seconds, --screenshot or --headless the exit status is 1 if an error was logged.
        """;

    private const string LinkStart = "quellmarch://";

    public string? Scene { get; private set; }
    public double? Seconds { get; private set; }
    public double Speed { get; private set; } = 1;
    public string? Screenshot { get; private set; }
    public ulong Seed { get; private set; } = (ulong)Environment.TickCount64;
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
            var name = arguments[i];
            if (name is "--headless") options.Headless = true;
            else if (name is "--developer") options.Developer = true;
            else if (name is "--help" or "-h") options.AsksForHelp = true;
            else if (name is "--check") options.ChecksContent = true;
            else if (name is "--scenes") options.ListsScenes = true;
            else if (name is "--save-on") options.SavesOn = true;
            else if (name is "--careless") options.IsCareless = true;
            else if (name is "--upgraded") options.HasUpgrades = true;
            else if (name.StartsWith(LinkStart, StringComparison.OrdinalIgnoreCase)) options.Link = name;
            else if (name is not ("--scene" or "--seconds" or "--speed" or "--screenshot" or "--seed" or "--data" or "--soak" or "--crashes" or "--stage"
                or "--roll-call" or "--difficulty" or "--idle" or "--pictures" or "--record" or "--newcomer" or "--toddler"
                or "--first-picture" or "--victories" or "--balance" or "--processes" or "--order" or "--against-script" or "--damage" or "--words"))
                error = $"There is no option {name}.";
            else if (++i == arguments.Length) error = $"{name} lacks its value.";
            else if (!options.Set(name, arguments[i])) error = $"{name} can't be \"{arguments[i]}\".";
            if (error != "") return null;
        }

        if (options is { SavesOn: true, Data: null }) error = "--save-on needs a folder: --data FOLDER.";
        if (options is { Headless: true, Screenshot: not null }) error = "--screenshot needs the window that --headless leaves out.";
        return error == "" ? options : null;
    }

    private bool Set(string name, string value)
    {
        switch (name)
        {
            case "--scene":
                Scene = value;
                return true;
            case "--soak":
                SoakMinutes = int.TryParse(value, CultureInfo.InvariantCulture, out var minutes) ? minutes : 0;
                return SoakMinutes > 0;
            case "--crashes":
                Crashes = int.TryParse(value, CultureInfo.InvariantCulture, out var crashes) ? crashes : 0;
                return Crashes > 0;
            case "--stage":
                Stages = value.Split(',');
                return Stages.All(StagePlayers.Stages.Contains);
            case "--difficulty":
                Difficulty = Named<GameDifficulty>(value);
                return Difficulty != null;
            case "--idle":
                IdleMinutes = int.TryParse(value, CultureInfo.InvariantCulture, out var idle) ? idle : 0;
                return IdleMinutes > 0;
            case "--order":
                Order = Named<WaywardOrder>(value);
                return Order != null;
            case "--victories":
                Victories = int.TryParse(value, CultureInfo.InvariantCulture, out var victories) ? victories : null;
                return Victories >= 0;
            case "--balance":
                Balance = value;
                return value != "";
            case "--damage":
                Damage = value;
                return value != "";
            case "--words":
                Words = value;
                return value != "";
            case "--against-script":
                AgainstScript = value;
                return value != "";
            case "--processes":
                Processes = int.TryParse(value, CultureInfo.InvariantCulture, out var processes) ? processes : 0;
                return Processes > 0;
            case "--pictures":
                Pictures = value;
                return value != "";
            case "--roll-call":
                RollCall = value;
                return value != "";
            case "--record":
                Record = value;
                return value != "";
            case "--newcomer":
                Newcomer = value;
                Data = NewcomerRun.DataOf(value);
                return value != "";
            case "--toddler":
                Toddler = value;
                return value != "";
            case "--screenshot":
                Screenshot = value;
                return value != "";
            case "--first-picture":
                FirstPicture = value;
                return value != "";
            case "--data":
                Data = value;
                return value != "";
            case "--seed":
                if (!ulong.TryParse(value, CultureInfo.InvariantCulture, out var seed)) return false;
                Seed = seed;
                return true;
            default:
                if (!double.TryParse(value, CultureInfo.InvariantCulture, out var number) || !(number > 0) || !double.IsFinite(number)) return false;
                if (name == "--seconds") Seconds = number;
                else Speed = number;
                return true;
        }
    }

    /// <summary>Null if no value has that name. TryParse also takes any number.</summary>
    private static T? Named<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, ignoreCase: true, out var value) && Enum.IsDefined(value) ? value : null;
}
