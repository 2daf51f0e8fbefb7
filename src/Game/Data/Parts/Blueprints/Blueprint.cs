namespace Dunetrekka.Game;

/// <summary>
/// Bodies held together by joints, and what is drawn on them. Everything is named, and measured in metres from the middle of the
/// whole as it stands at rest.
/// </summary>
public class Blueprint
{
    /// <summary>The drawing in content/art/parts. It shows the whole at rest, in groups that can be drawn alone.</summary>
    public string Art { get; init; } = "";

    public OrderedDictionary<string, BodyBlueprint> Bodies { get; } = [];

    public OrderedDictionary<string, JointBlueprint> Joints { get; } = [];

    /// <summary>From back to front, by the names of their groups in the drawing.</summary>
    public OrderedDictionary<string, PictureBlueprint> Pictures { get; } = [];

    /// <summary>The name of a picture's sprite.</summary>
    public string SpriteOf(string picture) => picture == PictureBlueprint.Whole
        ? $"parts/{Art}"
        : $"parts/{Art}{(Pictures[picture].Shown == PictureShown.AtRest ? '#' : '_')}{picture}";

    /// <summary>Finds names that nothing bears.</summary>
    internal virtual void Check()
    {
        foreach (var (name, joint) in Joints)
        {
            CheckBody($"joints.{name}.from", joint.From);
            CheckBody($"joints.{name}.to", joint.To);
        }
        foreach (var (name, picture) in Pictures) CheckBody($"pictures.{name}.on", picture.On);
    }

    void CheckBody(string field, string body)
    {
        if (body != PartBlueprint.MainBody && !Bodies.ContainsKey(body)) throw new FormatException($"There is no body \"{body}\". Path '{field}'.");
    }
}
