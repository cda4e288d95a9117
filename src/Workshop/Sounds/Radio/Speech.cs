using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Radio;

/// <summary>Speaks one call: a voice shaped by three formants and a radio.</summary>
internal sealed class Speech(Speaker speaker, string words)
{
    private const double Start = .07, Longest = 3;
    private const string Vowels = "aeiou";

    private static readonly Formants lips = new(220, 700, 2200), rest = new(500, 1400, 2500);

    private readonly float[] sound = new float[(int)(Longest * Samples.Rate)];
    private Dice dice = new((uint)(speaker.Name.Sum(letter => letter) * 977 + words.Length));
    private Filter first, second, third, hiss;
    private Formants mouth = new(500, 1300, 2500);
    private double time = Start, turn, loudness, pitch = speaker.Pitch;

    public Samples Say()
    {
        var syllables = words.Count(IsVowel);
        var spoken = 0;
        for (var i = 0; i < words.Length; i++)
        {
            if (IsVowel(words[i]))
            {
                if (i == 0 || char.ToLowerInvariant(words[i - 1]) != char.ToLowerInvariant(words[i])) spoken++;
                SayVowel(words[i], spoken / (double)syllables);
            }
            else SayConsonant(words[i], FormantsOf(words.Skip(i).FirstOrDefault(IsVowel, 'a')));
        }
        Speak(.06, 0, rest, 1, pitch * .96);
        return SendByRadio();
    }

    private static bool IsVowel(char letter) => Vowels.Contains(char.ToLowerInvariant(letter));

    private static Formants FormantsOf(char vowel) => char.ToLowerInvariant(vowel) switch
    {
        'a' => new(740, 1180, 2500),
        'e' => new(510, 1750, 2450),
        'i' => new(310, 2050, 2800),
        'o' => new(500, 880, 2400),
        _ => new(340, 760, 2250),
    };

    /// <param name="part">The share of the words already spoken: questions rise, everything else falls.</param>
    private void SayVowel(char vowel, double part)
    {
        var isStressed = char.IsUpper(vowel);
        var bend = (words.Contains('?') ? part * part * 1.3 - .4 : .5 - part) + (isStressed ? .55 : 0);
        Speak((isStressed ? .8 : .58) / speaker.Speed, isStressed ? 1 : .72, FormantsOf(vowel), 1, speaker.Pitch * Math.Pow(2, bend * speaker.Lilt / 12));
    }

    private void SayConsonant(char letter, Formants next)
    {
        var c = char.ToLowerInvariant(letter);
        switch (c)
        {
            case '?':
                break;
            case ' ':
                Speak(.05, 0, next, 1, pitch);
                break;
            case '-':
                Speak(.012, .5, next, 1, pitch);
                break;
            case 't' or 'k' or 'p':
                Speak(.035, 0, next, 0, pitch);
                Speak(.022, .1, next, 0, pitch, .3, c == 't' ? 2900 : c == 'k' ? 1700 : 900);
                break;
            case 's' or 'f' or 'h' or 'v':
                Speak(c == 's' ? .075 : .05, .12, next, c == 'v' ? 1 : 0, pitch, c == 's' ? .16 : .13, c == 's' ? 3000 : c == 'h' ? 1200 : 2000);
                break;
            case 'b' or 'd' or 'g':
                Speak(.04, .25, lips, 1, pitch);
                Speak(.012, .5, next, 1, pitch, .16, c == 'd' ? 2500 : c == 'g' ? 1500 : 800);
                break;
            default:
                Speak(.055, .5,
                    c switch { 'm' => new(250, 900, 2300), 'n' => new(250, 1500, 2300), 'r' => new(420, 1150, 1600), _ => new(360, 1050, 2700) }, 1, pitch);
                break;
        }
    }

    /// <summary>Moves mouth and voice toward their targets, and makes sound meanwhile.</summary>
    private void Speak(double seconds, double toLoudness, Formants toMouth, double voice, double toPitch, double breath = 0, double breathPitch = 0)
    {
        var length = (int)(seconds * Samples.Rate);
        for (int i = 0, k = (int)(time * Samples.Rate); i < length && k < sound.Length; i++, k++)
        {
            if ((i & 31) == 0) Move(toMouth, toPitch, breathPitch);
            turn += pitch * (1 + .012 * Waves.Sine(5.2 * k / Samples.Rate)) / Samples.Rate;
            turn -= Math.Floor(turn);
            loudness += (toLoudness - loudness) * .004;
            var throat = (turn < .6 ? (2 - 5 * turn) * turn * 3 * voice : 0) + dice.Next() * .05;
            throat *= loudness;
            var sample = first.Band(throat) * 1.2 + second.Band(throat) * 1.1 + third.Band(throat) * .8 + throat * .1;
            if (breath > 0) sample += hiss.Band(dice.Next()) * breath * Math.Sin(Math.PI * i / length);
            sound[k] += (float)sample;
        }
        time += seconds;
    }

    private void Move(Formants toMouth, double toPitch, double breathPitch)
    {
        mouth = new(mouth.First + (toMouth.First * speaker.Size - mouth.First) * .04,
            mouth.Second + (toMouth.Second * speaker.Size - mouth.Second) * .035,
            mouth.Third + (toMouth.Third * speaker.Size - mouth.Third) * .035);
        pitch += (toPitch - pitch) * .02;
        first.Set(mouth.First, 6);
        second.Set(mouth.Second, 8);
        third.Set(mouth.Third, 8);
        if (breathPitch > 0) hiss.Set(breathPitch, 1.5);
    }

    /// <summary>A narrow band, a little overload, and the click of the button at both ends.</summary>
    private Samples SendByRadio()
    {
        Filter low = default, high = default, bright = default;
        bright.Set(1300, .7);
        low.Set(3400, .8);
        high.Set(330, .8);
        var end = time + .02;
        var sent = new Samples(sound.Length);
        for (var i = 0; i < sound.Length; i++)
        {
            var seconds = i / (double)Samples.Rate;
            var open = seconds < end ? Math.Min(1, seconds * 200) : Math.Exp((end - seconds) * 90);
            var voice = sound[i] * 1.6 + dice.Next() * .012 * open;
            voice = voice * .75 + bright.High(voice) * 1.3;
            sent.Left[i] = (float)(Math.Tanh(high.High(low.Low(voice)) * 2.2) * .7);
        }

        var key = new Layer(Wave.Noise, Decay: .03, BandPass: 1300, Resonance: 1.2, Gain: .35);
        Synthesizer.Play(key, sent, new Note(.004, Loudness: 1), 3, 0);
        Synthesizer.Play(key with { Decay = .07, Gain = .3 }, sent, new Note(end, Loudness: 1), 5, 0);
        sent.Left.CopyTo(sent.Right, 0);
        return sent;
    }

    /// <summary>The mouth's three resonances in Hz.</summary>
    private readonly record struct Formants(double First, double Second, double Third);
}
