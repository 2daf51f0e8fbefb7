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

    /// <summary>The pictures from back to front, by the names of their groups in the drawing.</summary>
    public OrderedDictionary<string, PictureBlueprint> Pictures { get; } = [];

    /// <summary>The name of a picture's sprite.</summary>
    public string SpriteOf(string picture) => "parts/" + picture switch
    {
        PictureBlueprint.Whole => Art,
        PictureBlueprint.Pilot => PartBlueprints.Pilot.Art,
        _ when Pictures[picture].IsShownAtRest => $"{Art}#{picture}",
        _ => $"{Art}_{picture}",
    };

    /// <summary>Finds what would only show once something is built from it.</summary>
    internal virtual void Check()
    {
        foreach (var (name, body) in Bodies)
            if (body.Mass <= 0 || body.Shapes.Any(shape => !shape.IsComplete))
                throw new FormatException($"A body needs a mass, and its shapes are circles, boxes or polygons. Path 'bodies.{name}'.");
        foreach (var (name, joint) in Joints)
        {
            CheckBody($"joints.{name}.from", joint.From);
            CheckBody($"joints.{name}.to", joint.To);
        }
        foreach (var (name, picture) in Pictures)
        {
            CheckBody($"pictures.{name}.on", picture.On);
            if (picture.To is { } to) CheckBody($"pictures.{name}.to", to);
        }
    }

    private protected void CheckBody(string field, string body)
    {
        if (body != PartBlueprint.MainBody && !Bodies.ContainsKey(body))
            throw new FormatException($"There is no body \"{body}\". Path '{field}'.");
    }
}
