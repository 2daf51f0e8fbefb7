namespace Dunetrekka.Game.Tests.UI;

sealed class TestConfig(string text) : BaseWindowConfig
{
    public string Text => text;
}
