namespace Dunetrekka.Studio;

/// <summary>Makes the files of all effects, and measures them.</summary>
public static class EffectMaker
{
    /// <summary>Sounds of the interface stay below this loudness, and events of the race above it.</summary>
    const double InterfaceLoudness = -24;

    const double Faintest = -45, Loudest = -10;
    const int PictureWidth = 400, Window = 1024;

    /// <param name="pictures">A folder for the spectrograms.</param>
    public static Report[] Make(string soundFolder, string pictures)
    {
        Effect[] events = [.. RaceEffects.All, .. HazardEffects.All];
        Effect[] all =
        [
            .. InterfaceEffects.All, .. GarageEffects.All, .. RewardEffects.All, .. ResultEffects.All, .. events, .. RoverEffects.All,
            .. EngineEffects.All,
        ];
        Report[] reports = [.. all.Select(effect =>
        {
            effect.Save(FileOf(effect));
            var heard = Stereo.Read(FileOf(effect));
            float[] shown = effect.Take.IsLoop ? heard.Left : [.. new float[Window], .. heard.Left, .. new float[Window]];
            Pictures.Spectrogram(shown, heard.Rate, Path.Combine(pictures, $"{effect.Name}.png"), PictureWidth, Window);
            return new Report(effect.Name, [.. Measure(effect, heard, events.Contains(effect))]);
        })];
        return [.. reports, new("engine layers", SoundChecks.Layers([.. EngineEffects.All.Select(layer => Stereo.Read(FileOf(layer)))]))];

        string FileOf(Effect effect) => Path.Combine(soundFolder, $"{effect.Name}.wav");
    }

    static IEnumerable<Figure> Measure(Effect effect, Stereo heard, bool isEvent)
    {
        yield return new("seconds", heard.Seconds, effect.Shortest, effect.Longest);
        var (least, most) = (isEvent ? InterfaceLoudness : Faintest, effect.IsInterface ? InterfaceLoudness : Loudest);
        yield return new("loudest LUFS", Loudness.AtMost(heard), least, most);
        yield return SoundChecks.Peak(heard);
        yield return SoundChecks.Offset(heard);
        yield return SoundChecks.LaptopLoss(heard, effect.Take.IsLoop);
        yield return effect.Take.IsLoop ? SoundChecks.Seam(heard) : new("ends", Math.Abs(heard.Left[0]) + Math.Abs(heard.Left[^1]), Most: 0);
        if (effect.Band is var (lowest, highest)) yield return SoundChecks.InBand(heard, lowest, highest);
        if (effect.SpeaksWithin is { } seconds)
            yield return new("in time %", 100 * Loudness.Energy(heard.Between(0, seconds).Left) / Loudness.Energy(heard.Left), Least: 80);
    }
}
