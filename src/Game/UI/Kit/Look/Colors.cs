namespace Dunetrekka.Game;

/// <summary>The interface's colours by what they are for.</summary>
public static class Colors
{
    public static readonly Color
        Primary = Color.Hex("#FF8A1F"), Secondary = Color.Hex("#17B5A6"), Neutral = Color.Hex("#4D5F8E"), Danger = Color.Hex("#E8452C"),
        Text = Color.Hex("#FFF3D6"), QuietText = Color.Hex("#A9B8DE"), DisabledText = Color.Hex("#B4BCCB"), DarkText = Color.Hex("#232B45"),
        Reward = Color.Hex("#FFE27A"), Good = Color.Hex("#A6D94A"), Warning = Color.Hex("#FFC62E"), Bad = Color.Hex("#E8452C"),
        Plate = Color.Hex("#232B45EB"), Rim = Color.Hex("#3B4870"), Row = Color.Hex("#2E3A5E"), Sunk = Color.Hex("#181E33"),
        BehindPopup = Color.Hex("#141A2EB3"), OrangeOnCream = Color.Hex("#B84C00");
}

/// <summary>White is for a fill that gets its colour at run time.</summary>
public enum BarColor { Lime, Blue, Gold, Lilac, Orange, Red, Teal, White }

/// <summary>What a button is for. There is one primary button in a group: the way forward.</summary>
public enum ButtonColor { Primary, Secondary, Neutral, Danger }

public enum LightColor { Blue, Lime, Purple, Teal, Gold, Red }
