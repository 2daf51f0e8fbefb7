using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>The computer that the game runs on.</summary>
public sealed class Device
{
    const string IdFile = "device.txt";

    /// <summary>Tells this player's device from all others; outlives the preferences.</summary>
    public string Id => field ??= App.Files.ReadText(IdFile)?.Trim() is { Length: > 0 } id ? id : MakeId();

    /// <summary>The system's language, with its country if that is known: "en" or "zh-TW".</summary>
    public string Language => field ??= App.Platform.Language;

    /// <summary>What stands on a key of the player's keyboard: Q on <see cref="Key.A"/> in France.</summary>
    public string PrintedOn(Key key) => App.Platform.PrintedOn(key);

    /// <summary>A computer tells no more of its make than the kind of its processor.</summary>
    public string Model => $"{RuntimeInformation.OSArchitecture} computer";

    public string System => RuntimeInformation.OSDescription;
    public long MegabytesOfMemory => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;

    /// <summary>Shows a web page in the browser. Addresses of any other kind are refused.</summary>
    public void OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && (link.Scheme == Uri.UriSchemeHttp || link.Scheme == Uri.UriSchemeHttps))
            App.Platform.OpenLink(link);
        else App.Log.Warning($"\"{address}\" is no web page.");
    }

    static string MakeId()
    {
        var bytes = new byte[16];
        App.Random.NextBytes(bytes);
        var id = Convert.ToHexStringLower(bytes);
        try { App.Files.Write(IdFile, id); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { App.Log.Warning($"The device's id can't be kept: {error.Message}"); }
        return id;
    }
}
