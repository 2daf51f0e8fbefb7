namespace Dunetrekka.Game.Tests.Backend;

static class Reports
{
    /// <summary>Fails the test if a request reports anything.</summary>
    public static BackendDelegates None => To(report => throw new InvalidOperationException($"Unexpected report, {report}"));

    /// <summary>A player who dismisses every dialog at once.</summary>
    public static BackendDelegates To(Action<string> hear)
    {
        return new(
            _ => throw new NotSupportedException(), text => Hear("message", text), text => Hear("desync", text),
            (text, _) => Hear("error", text), text => Hear("update", text));

        Task Hear(string kind, string text)
        {
            hear($"{kind}: {text}");
            return Task.CompletedTask;
        }
    }
}
