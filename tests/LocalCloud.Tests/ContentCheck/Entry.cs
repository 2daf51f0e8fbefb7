namespace Dunetrekka.LocalCloud.Tests;

/// <summary>A place in the content that is looked at, and collects what is wrong there.</summary>
readonly record struct Entry(List<string> Problems, string File, object Name)
{
    public void Needs(bool isRight, string otherwise)
    {
        if (!isRight) Problems.Add($"{File}.json: {Name}: {otherwise}");
    }
}
