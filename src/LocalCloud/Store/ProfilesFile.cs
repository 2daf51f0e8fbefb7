using Microsoft.Data.Sqlite;

namespace Dunetrekka.LocalCloud;

/// <summary>The file that keeps the players, and a copy of it from when it was last known to be sound.</summary>
sealed class ProfilesFile(string file, Action<string> log)
{
    /// <summary>SQLite's codes for damage. Others, such as a full disk or a lock, say nothing against the file.</summary>
    const int UnknownLayout = 1, Corrupt = 11, NoDatabase = 26;

    /// <summary>The endings of the files that make up a database.</summary>
    static readonly string[] Parts = ["", "-wal", "-shm"];

    readonly string copy = file + ".copy";
    readonly Lock copying = new();

    /// <summary>Where the damaged file lies that was found at the start.</summary>
    string? setAside;

    public ProfilesState State { get; private set; }

    /// <exception cref="ProfilesOutOfReachException" />
    public Database Open()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            // There is a copy only after a login, so a file without players has lost them.
            if (OpenOrSetAside(file, needsPlayers: File.Exists(copy)) is { } sound) return sound;
            State = Restore() ? ProfilesState.Restored : ProfilesState.Lost;
            return Database.Open(file);
        }
        catch (NotSupportedException error)
        {
            log($"The profiles are left alone. {error.Message}");
            State = ProfilesState.TooNew;
            return Database.Open(Database.Nowhere);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            // The next attempt finds the same damage, and the player hears of it.
            if (setAside is not null) Rename(setAside, file);
            throw new ProfilesOutOfReachException(error);
        }
    }

    /// <summary>The old copy stays until the new one has proved sound.</summary>
    public void RenewCopy()
    {
        if (State == ProfilesState.TooNew) return;
        // Files that end in "new" are taken for what a killed game has left.
        var draft = copy + ".draft";
        lock (copying)
            try
            {
                File.Delete(draft);
                Database.Copy(file, draft);
                OpenSound(draft, needsPlayers: true).Dispose();
                File.Move(draft, copy, overwrite: true);
            }
            catch (Exception error)
            {
                log($"The profiles can't be copied. {error.Message}");
                foreach (var part in Parts) File.Delete(draft + part);
            }
    }

    bool Restore()
    {
        if (!File.Exists(copy) || OpenOrSetAside(copy, needsPlayers: true) is not { } sound) return false;
        sound.Dispose();
        File.Copy(copy, file);
        return true;
    }

    /// <summary>A damaged file gets another name, so that it is out of the way but not lost.</summary>
    Database? OpenOrSetAside(string path, bool needsPlayers)
    {
        try { return OpenSound(path, needsPlayers); }
        catch (Exception error) when (error is InvalidDataException or SqliteException { SqliteErrorCode: UnknownLayout or Corrupt or NoDatabase })
        {
            var number = 1;
            while (File.Exists($"{path}.damaged{number}")) number++;
            log($"The profiles can't be read; the file is kept as {path}.damaged{number}. {error.Message}");
            Rename(path, $"{path}.damaged{number}");
            if (path == file) setAside = $"{path}.damaged{number}";
            return null;
        }
    }

    static void Rename(string path, string to)
    {
        foreach (var part in Parts)
        {
            if (File.Exists(to + part)) File.Delete(to + part);
            if (File.Exists(path + part)) File.Move(path + part, to + part);
        }
    }

    static Database OpenSound(string path, bool needsPlayers)
    {
        var database = Database.Open(path);
        try
        {
            return new Players(database).CheckAll() > 0 || !needsPlayers ? database : throw new InvalidDataException("It is empty.");
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }
}
