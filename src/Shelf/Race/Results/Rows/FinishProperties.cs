namespace Dunetrekka.Game;

/// <summary>Composes the rows of a label and a value.</summary>
public static class FinishProperties
{
    public static FinishPropertyContainerUI AddFinishProperty(this Component parent, string name)
    {
        var (root, row, caption) = AddPlate(parent, name);
        return root.Add(new FinishPropertyContainerUI(caption, AddValue(row)));
    }

    public static FinishPropertyWithDeltaContainerUI AddFinishPropertyWithDelta(this Component parent, string name)
    {
        var (root, row, caption) = AddPlate(parent, name);
        var value = AddValue(row);
        var delta = row.AddLabel("Delta", "", Texts.Number with { Color = Colors.Good, Wraps = false });
        delta.Object.Add<TextColorScaleAnimationUI>();
        return root.Add(new FinishPropertyWithDeltaContainerUI(caption, value, delta));
    }

    public static FinishSliderPropertyContainerUI AddFinishSliderProperty(this Component parent, string name)
    {
        var (root, row, caption) = AddPlate(parent, name);
        var slider = row.AddExpSlider("Slider");
        return root.Add(new FinishSliderPropertyContainerUI(caption, slider)
        {
            TextDeltaAnimator = slider.Object.Find("ToAdd")!.Add<TextColorScaleAnimationUI>(),
        });
    }

    static (SceneObject Root, Stack Row, Label Caption) AddPlate(Component parent, string name)
    {
        var root = parent.AddRect(name).Sized(900, 88);
        var row = root.AddRow("Plate", 16, new(24, 0, 24, 0)).OnLightPanel().Stretch();
        root.Object.Add(new FadeFromPositionAnimationUI { Container = row.Object.Rect! });
        return (root.Object, row, row.AddLabel("Label", "", Texts.Label with { Size = 34, Align = At.Left }).Grow());
    }

    static Label AddValue(Stack row) => row.AddLabel("Value", "", Texts.Number with { Color = Colors.Reward, Wraps = false });
}
