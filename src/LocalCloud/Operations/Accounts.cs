namespace Dunetrekka.LocalCloud;

/// <summary>Who plays: new players, returning ones, and those who come back through their account at the game services.</summary>
sealed class Accounts(GameContent content, Players players, Rewards rewards, PackShop packs, Cashier cashier)
{
    public void LogIn(Player player, long now)
    {
        player.Sessions++;
        player.LoginBefore = player.LastLogin;
        player.LastLogin = now;
        packs.OpenLeftovers(player);
    }

    public Player Create(string identity, string device, long now)
    {
        var player = new Player { Id = Guid.NewGuid().ToString("N"), Identity = identity, Installed = now };
        var starter = content.Starter;
        foreach (var (currency, amount) in starter.Wallet) player.Wallet[currency] = amount;
        Rewards.Unlock(player, starter.Mission);
        player.Mission = starter.Mission;
        player.Rover = [.. content.StarterRover];
        player.Skins = [.. starter.Skins];
        player.WornSkins = [.. starter.Skins];
        foreach (var part in player.Rover.Select(placed => placed.ID).Distinct().Where(part => !content.IsPackage(part)))
        {
            player.Cards[part] = 1;
            rewards.AddPart(player, part);
            player.SeenParts.Add(part);
        }
        // Nobody finds back to a profile that no account knows.
        if (players.OfDevice(device) is { SocialId: "" } lost) cashier.HandOver(lost, player);
        players.Save(player);
        players.SignIn(identity, player);
        players.BeginOn(device, player);
        return player;
    }

    /// <summary>Another player's profile is described, but not yet taken.</summary>
    public (Player Player, GameLinkingStates Linking) Introduce(Player player, string nickname, string socialId)
    {
        player.Nickname = nickname;
        if (OwnerOf(socialId, player) is { } owner && owner.Id != player.Id) return (owner, GameLinkingStates.OLD_PROFILE);
        Link(player, socialId);
        return (player, GameLinkingStates.THIS_PROFILE);
    }

    /// <summary>Takes the other profile, or keeps this one for the account.</summary>
    public (Player Player, GameLinkingStates Linking) Choose(Call call, string socialId, GameLinkingStates choice)
    {
        if (choice == GameLinkingStates.OLD_PROFILE && OwnerOf(socialId, call.Player) is { } owner)
        {
            players.SignIn(call.Identity, owner);
            HandPurchasesOver(call);
            return (owner, GameLinkingStates.OLD_PROFILE);
        }
        Link(call.Player, socialId);
        return (call.Player, GameLinkingStates.THIS_PROFILE);
    }

    /// <summary>What was paid for isn't lost with a profile whose place another one has taken.</summary>
    public void HandPurchasesOver(Call call)
    {
        if (players.OfIdentity(call.Identity) is not { } successor || successor.Id == call.Player.Id) return;
        cashier.HandOver(call.Player, successor);
        players.Save(successor);
    }

    /// <summary>An account that nobody has yet is a new one of the player's: the file came to another device, or lost its own.</summary>
    Player? OwnerOf(string socialId, Player player) =>
        players.OfSocialId(socialId) ?? (player.SocialId == "" ? players.LastWithAccount : null);

    void Link(Player player, string socialId)
    {
        player.SocialId = socialId;
        players.Link(socialId, player);
    }
}
