using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class SessionTests
{
    /// <summary>In "session.txt" a line with ">" asks, and the line with "&lt;" below it is the whole answer.</summary>
    [Fact]
    public void Every_operation_changes_the_profile_as_the_rules_say()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        var lines = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "session.txt"));
        foreach (var step in lines.Where(line => line.StartsWith('>') || line.StartsWith('<')).Chunk(2))
        {
            var answer = player.Ask(step[0][2..]);
            var isRight = JToken.DeepEquals(JToken.Parse(step[1][2..]), answer);
            Assert.True(isRight, $"{step[0]}\n{step[1]}\nbut was\n< {answer.ToString(0)}");
        }
    }
}
