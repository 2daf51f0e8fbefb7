namespace Dunetrekka.Game;

public enum LightColor { Blue, Lime, Purple, Teal, Gold, Red }
