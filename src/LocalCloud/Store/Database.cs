using System.Numerics;
using Microsoft.Data.Sqlite;

namespace Dunetrekka.LocalCloud;

/// <summary>
/// Named texts of several kinds in one SQLite file. A change is there as a whole or not at all, whenever the process ends.
/// SQLite notices no damage within a text, so each is kept with a checksum.
/// </summary>
sealed class Database : IDisposable
{
    /// <summary>In the place of a file: nothing is kept.</summary>
    public const string Nowhere = ":memory:";

    const int Version = 2;
    const int RepliesKept = 100;

    /// <summary>How long another program's lock is waited for: in a frame, and while the file is opened.</summary>
    const int FrameMilliseconds = 100, OpeningSeconds = 10;

    readonly SqliteConnection connection;
    readonly SqliteCommand read, write, remove, names, readReply, writeReply, forgetReplies;
    SqliteTransaction? change;
    Func<TimeSpan>? timeLeft;

    Database(SqliteConnection connection)
    {
        this.connection = connection;
        read = Command("SELECT value FROM entries WHERE kind = $kind AND name = $name", "$kind", "$name");
        write = Command("REPLACE INTO entries VALUES ($kind, $name, $value, crc($kind || $name || $value))", "$kind", "$name", "$value");
        remove = Command("DELETE FROM entries WHERE kind = $kind AND name = $name", "$kind", "$name");
        names = Command("SELECT name FROM entries WHERE kind = $kind", "$kind");
        readReply = Command("SELECT reply FROM replies WHERE request = $request", "$request");
        writeReply = Command("INSERT INTO replies (request, reply) VALUES ($request, $reply)", "$request", "$reply");
        forgetReplies = Command($"DELETE FROM replies WHERE number <= last_insert_rowid() - {RepliesKept}");
    }

    /// <exception cref="NotSupportedException">A later version of the game wrote it.</exception>
    public static Database Open(string file) => new(Connect(file));

    /// <summary>Writes what a file holds into a new one, while others go on changing it.</summary>
    public static void Copy(string file, string to)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False;Mode=ReadOnly");
        connection.Open();
        using var command = new SqliteCommand("VACUUM INTO $to", connection);
        command.Parameters.AddWithValue("$to", to);
        command.ExecuteNonQuery();
    }

    public string? Read(string kind, string name) => Run(read, kind, name).ExecuteScalar() as string;

    public void Write(string kind, string name, string value) => Run(write, kind, name, value).ExecuteNonQuery();

    public void Remove(string kind, string name) => Run(remove, kind, name).ExecuteNonQuery();

    public List<string> Names(string kind)
    {
        var found = new List<string>();
        using var rows = Run(names, kind).ExecuteReader();
        while (rows.Read()) found.Add(rows.GetString(0));
        return found;
    }

    /// <summary>What a request was answered before, if it comes again.</summary>
    public string? Reply(string request) => Run(readReply, request).ExecuteScalar() as string;

    public void AddReply(string request, string reply)
    {
        Run(writeReply, request, reply).ExecuteNonQuery();
        Run(forgetReplies).ExecuteNonQuery();
    }

    /// <summary>Nothing written inside is kept unless the whole of it succeeds.</summary>
    public T Change<T>(Func<T> work)
    {
        using var transaction = change = Begin();
        try
        {
            var result = work();
            transaction.Commit();
            return result;
        }
        finally { change = null; }
    }

    /// <summary>From now on a change waits for another program's lock as long as it may, though the picture stands still meanwhile.</summary>
    public void BePatient(Func<TimeSpan> timeLeft) => this.timeLeft = timeLeft;

    /// <summary>A change that outlasts a loss of power too: it is on the disk when this returns. Within another it is a part of that.</summary>
    public T ChangeForGood<T>(Func<T> work)
    {
        if (change != null) return work();
        Synchronize("FULL");
        try { return Change(work); }
        finally { Synchronize("NORMAL"); }

        void Synchronize(string level)
        {
            using var command = Command("PRAGMA synchronous = " + level);
            command.ExecuteNonQuery();
        }
    }

    public void Dispose() => connection.Dispose();

    static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection($"Data Source={file};Pooling=False;Default Timeout={OpeningSeconds}");
        try
        {
            connection.Open();
            connection.CreateFunction<string?, long>("crc", Checksum);
            if (Ask("PRAGMA user_version") is long and > Version) throw new NotSupportedException("A later version of the game wrote it.");
            Ask("PRAGMA journal_mode = WAL");
            Ask("PRAGMA synchronous = NORMAL");
            if (Ask("PRAGMA quick_check(1)") is not "ok") throw new InvalidDataException("It is damaged.");
            using var setUp = connection.BeginTransaction();
            if (Ask("PRAGMA user_version") is 1L)
                Ask("ALTER TABLE entries ADD checksum INTEGER; UPDATE entries SET checksum = crc(kind || name || value)");
            Ask($"""
                CREATE TABLE IF NOT EXISTS entries (kind TEXT, name TEXT, value TEXT, checksum INTEGER, PRIMARY KEY (kind, name))
                  WITHOUT ROWID;
                CREATE TABLE IF NOT EXISTS replies (number INTEGER PRIMARY KEY, request TEXT UNIQUE, reply TEXT);
                PRAGMA user_version = {Version}
                """);
            if (Ask("SELECT kind FROM entries WHERE checksum IS NOT crc(kind || name || value)") is { } kind)
                throw new InvalidDataException($"An entry of the kind {kind} is damaged.");
            // Throws when the table has lost a column.
            Ask("SELECT number, request, reply FROM replies LIMIT 0");
            setUp.Commit();
            // Below zero the library doesn't try again by itself, which it would do for whole seconds.
            connection.DefaultTimeout = -1;
            Ask($"PRAGMA busy_timeout = {FrameMilliseconds}");
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }

        object? Ask(string text)
        {
            using var command = connection.CreateCommand();
            command.CommandText = text;
            return command.ExecuteScalar();
        }
    }

    static long Checksum(string? text)
    {
        var sum = uint.MaxValue;
        foreach (var letter in text ?? "") sum = BitOperations.Crc32C(sum, letter);
        return sum;
    }

    SqliteTransaction Begin()
    {
        const int Busy = 5;
        while (true)
            try { return connection.BeginTransaction(); }
            catch (SqliteException error) when (error.SqliteErrorCode == Busy && timeLeft?.Invoke() > TimeSpan.Zero) { }
    }

    SqliteCommand Command(string text, params string[] parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters) command.Parameters.Add(name, SqliteType.Text);
        return command;
    }

    SqliteCommand Run(SqliteCommand command, params string[] values)
    {
        for (var i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i];
        command.Transaction = change;
        return command;
    }
}
