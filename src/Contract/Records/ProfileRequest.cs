namespace Dunetrekka.Contract;

public sealed class ProfileRequest
{
    public Profile Profile = new();
}
