using System.Text;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

/// <summary>A cloud with the small content, on Wednesday, 3 January 2024, until a test moves the clock.</summary>
sealed class TestCloud : TimeProvider, IDisposable
{
    readonly SmallContent content;
    readonly string folder = Directory.CreateTempSubdirectory("cloud").FullName;
    int lives;

    public TestCloud(Action<JObject>? change = null)
    {
        content = new(change);
        Cloud = Start();
    }

    public Cloud Cloud { get; private set; }
    public string Content => content.Folder;
    public DateTimeOffset Now { get; set; } = new(2024, 1, 3, 12, 0, 0, TimeSpan.Zero);
    public List<string> Log { get; } = [];
    public string Profiles => Path.Combine(folder, $"profiles{lives}.db");

    public override DateTimeOffset GetUtcNow() => Now;

    public TestPlayer NewPlayer() => new(this);

    /// <summary>Ends the services without a word and starts them again on what they had written.</summary>
    public void KillAndRestart()
    {
        var before = Profiles;
        lives++;
        foreach (var part in new[] { "", "-wal" })
            if (File.Exists(before + part)) File.Copy(before + part, Profiles + part);
        Cloud.Dispose();
        Cloud = Start();
    }

    public void Restart(Action meanwhile)
    {
        Cloud.Dispose();
        meanwhile();
        Cloud = Start();
    }

    public string Get(string address) =>
        Answer(new(HttpMethod.Get, address)).EnsureSuccessStatusCode().Content.ReadAsStringAsync().Result;

    public JObject Post(string target, object body) => Send(new(HttpMethod.Post, "https://identity.backend.localhost/")
    {
        Headers = { { "X-AMZ-TARGET", target } },
        Content = new StringContent(JObject.FromObject(body).ToString(), Encoding.UTF8),
    });

    public JObject Send(HttpRequestMessage request) => JObject.Parse(Answer(request).Content.ReadAsStringAsync().Result);

    public void Dispose()
    {
        Cloud.Dispose();
        content.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    HttpResponseMessage Answer(HttpRequestMessage request) => Cloud.Answer(request).GetAwaiter().GetResult();

    Cloud Start() => new(new(content.Folder, Profiles, this, new Random(1), Log.Add));
}
