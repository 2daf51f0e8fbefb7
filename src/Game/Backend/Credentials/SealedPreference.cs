using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.Game;

/// <summary>
/// A secret among the preferences. Someone writes it there in clear; the first reading seals it, with a key in a file of
/// its own, so that the preferences alone don't give it away.
/// </summary>
static class SealedPreference
{
    const string Mark = "sealed:";
    const string KeyFile = "preferences.key";
    const int NonceSize = 12, TagSize = 16;

    /// <summary>The secret in clear, or nothing when there is none that can be read.</summary>
    public static string Read(string key)
    {
        var text = App.Preferences.GetText(key);
        if (text.StartsWith(Mark)) return Open(text[Mark.Length..]);
        if (text != "")
        {
            App.Preferences.Set(key, Mark + Seal(text));
            App.Preferences.Save();
        }
        return text;
    }

    static string Seal(string text)
    {
        if (App.Files.ReadBytes(KeyFile) is not { } key) App.Files.Write(KeyFile, key = RandomNumberGenerator.GetBytes(32));
        var clear = Encoding.UTF8.GetBytes(text);
        var box = new byte[NonceSize + TagSize + clear.Length];
        RandomNumberGenerator.Fill(box.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(box.AsSpan(0, NonceSize), clear, box.AsSpan(NonceSize + TagSize), box.AsSpan(NonceSize, TagSize));
        return Convert.ToBase64String(box);
    }

    static string Open(string text)
    {
        try
        {
            var box = Convert.FromBase64String(text).AsSpan();
            var clear = new byte[box.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(App.Files.ReadBytes(KeyFile) ?? [], TagSize);
            cipher.Decrypt(box[..NonceSize], box[(NonceSize + TagSize)..], box.Slice(NonceSize, TagSize), clear);
            return Encoding.UTF8.GetString(clear);
        }
        catch (Exception error) when (error is CryptographicException or FormatException or OverflowException)
        {
            Logging.Logger.LogWarning("The kept password can't be read any more.");
            return "";
        }
    }
}
