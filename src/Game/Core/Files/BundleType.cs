namespace Dunetrekka.Game;

public enum BundleType
{
    None = 0,
    Localization = 1,
}
