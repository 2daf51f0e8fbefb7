namespace Dunetrekka.Game;

public static class GarageViews
{
    extension(UIManager ui)
    {
        public RoverConstructorScreen RoverConstructorScreen => (RoverConstructorScreen)ui.GetScreen(UiScreens.Constructor)!;
    }
}
