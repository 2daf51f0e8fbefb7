using System.Net;

namespace Dunetrekka.LocalCloud;

public sealed record Reply(HttpStatusCode Status, string Text);
