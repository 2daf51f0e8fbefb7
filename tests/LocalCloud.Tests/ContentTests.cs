using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class ContentTests
{
    [Fact]
    public void The_small_content_is_right()
    {
        using var content = new SmallContent();
        Assert.Empty(ContentCheck.Problems(content.Folder));
    }
}
