namespace Dunetrekka.LocalCloud;

/// <summary>What goes wrong on purpose between the game and its services.</summary>
public sealed class Faults
{
    readonly List<(string Request, Fault Fault)> waiting = [];

    /// <summary>No request comes through.</summary>
    public bool Outage { get; set; }

    /// <summary>How long every answer takes.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>Strikes once: the next request with this text, such as an operation's name, in its address, headers or body.</summary>
    public void Add(Fault fault, string request = "") => waiting.Add((request, fault));

    internal Fault? Take(HttpRequestMessage request, string body)
    {
        if (Outage) return Fault.LostRequest;
        var index = waiting.FindIndex(one => body.Contains(one.Request) || request.ToString().Contains(one.Request));
        if (index < 0) return null;
        var (_, fault) = waiting[index];
        waiting.RemoveAt(index);
        return fault;
    }
}
