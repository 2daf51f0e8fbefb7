using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Rover parts and designs from their files: pictures, and over them cells, shapes, screws, joints and points.</summary>
static class PartExhibits
{
    const float Width = 26, Gap = 0.7f, RowHeight = 3;

    static readonly Color Cells = Colors.DarkText.WithAlpha(0.35f), Screws = Color.White, Points = Color.Hex("#E8452C"),
        Joints = Color.Hex("#FFC62E");

    static readonly Color[] Shapes = [Color.Hex("#17B5A6"), Color.Hex("#B0359B"), Color.Hex("#2F66D0"), Color.Hex("#E8452C")];

    public static void All()
    {
        var (pictures, plans) = AddSwitches();
        var place = Vector2.Zero;
        foreach (var (id, part) in PartBlueprints.All)
        {
            if (place.X + part.Cells.Width > Width) place = new(0, place.Y - RowHeight);
            var middle = place + new Vector2(part.Cells.Width, part.Cells.Height) / 2;
            _ = new Figure(part, new(id, pictures) { LocalPosition = middle }, SortingLayers.Default);
            DrawPlan(part, new(id, plans) { LocalPosition = middle });
            Write(id["part_".Length..], middle with { Y = place.Y - 0.22f });
            place.X += part.Cells.Width + Gap;
        }
        Look(new(0, place.Y - 0.5f), new(Width, 2));
    }

    public static void Designs()
    {
        const int Columns = 3;
        var (pictures, plans) = AddSwitches();
        var grid = new Vector2(9, 6);
        var row = 0;
        foreach (var (index, name) in RoverDesigns.Names.Index())
        {
            row = index / Columns;
            var middle = grid * new Vector2(index % Columns, -row);
            foreach (var element in RoverDesigns.Load(name))
            {
                var part = PartBlueprints.All[element.ElementID];
                _ = new Figure(part, Place(pictures), SortingLayers.Default);
                var plan = Place(plans);
                DrawBodies(part, plan);
                foreach (var point in element.NearElementsJointPoints) Ring(plan, Screws, point, 0.1f);

                SceneObject Place(SceneObject parent) =>
                    new(element.ElementName, parent) { LocalPosition = middle + element.Position, LocalRotation = element.Rotation };
            }
            Write(name, middle - new Vector2(0, 2.7f));
        }
        Look(grid * new Vector2(-0.5f, -row - 0.5f), grid * new Vector2(Columns - 0.5f, 0.5f));
    }

    static (SceneObject Pictures, SceneObject Plans) AddSwitches()
    {
        var switches = App.Scenes.Active.AddCanvas("Canvas").AddRow("Switches", 24).Pin(At.BottomRight, new(-40, 24));
        return (AddSwitch("Pictures"), AddSwitch("Plans"));

        SceneObject AddSwitch(string name)
        {
            var shown = App.Scenes.Active.Create(name);
            switches.AddLabel(name, name, Texts.Caption with { Color = Colors.DarkText });
            switches.AddSwitch(name, true, isOn => shown.Active = isOn);
            return shown;
        }
    }

    static void DrawPlan(PartBlueprint part, SceneObject root)
    {
        var corner = new Vector2(part.Cells.Width, part.Cells.Height) / 2;
        for (var x = -corner.X; x <= corner.X; x++) Line(root, Cells, [new(x, -corner.Y), new(x, corner.Y)]);
        for (var y = -corner.Y; y <= corner.Y; y++) Line(root, Cells, [new(-corner.X, y), new(corner.X, y)]);
        DrawBodies(part, root);
        foreach (var screw in part.ConnectionPoints) Ring(root, Screws, screw.Place, 0.1f);
        foreach (var joint in part.Joints.Values) Ring(root, Joints, joint.At ?? part.Bodies[joint.To].At, 0.05f);
        foreach (var point in part.Points.Values) Ring(root, Points, point, 0.05f);
    }

    static void DrawBodies(PartBlueprint part, SceneObject root)
    {
        foreach (var (index, body) in part.Bodies.Values.Index())
            foreach (var shape in body.Shapes)
                Line(root, Shapes[index % Shapes.Length], [.. shape.Outline.Select(corner => corner + body.At)], isClosed: true);
    }

    static void Ring(SceneObject root, Color color, Vector2 middle, float radius) =>
        Line(root, color, [.. Enumerable.Range(0, 16).Select(i => middle + radius * Angle.Direction(i * 22.5f))], isClosed: true);

    static void Line(SceneObject root, Color color, Vector2[] points, bool isClosed = false) =>
        new SceneObject("Line", root).Add(new LineRenderer { Color = color, Width = 0.035f, IsClosed = isClosed, SortingOrder = 100 })
            .SetPoints([.. points.Select(root.LocalToWorld)]);

    static void Write(string text, Vector2 place)
    {
        var label = App.Scenes.Active.Create(text);
        label.Position = place;
        label.Add(new WorldText { Text = text, Style = Texts.Caption with { Size = 24, Color = Colors.DarkText } });
    }

    static void Look(Vector2 min, Vector2 max)
    {
        var camera = App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#D6D1C4") });
        camera.Object.Position = (min + max) / 2;
        camera.Size = Math.Max((max.Y - min.Y) / 2, (max.X - min.X) / 2 / camera.Aspect) * 1.05f;
    }
}
