namespace Dunetrekka.LocalCloud;

/// <summary>Daily tasks, and the road of medals that they lead along.</summary>
sealed class TaskGiver(GameContent content, Rewards rewards, Random random)
{
    const int SlotCount = 4;

    public SubclassAgendasConfig Describe(Player player, long now)
    {
        Renew(player, now);
        var tasks = player.Tasks;
        return new()
        {
            complete_time = [.. tasks.Slots.Select(slot => ProtocolTime.Of(slot.Renewal == 0 ? Periods.NextMidnight(now) : slot.Renewal))],
            active_slots = [.. tasks.Slots.Select(slot => slot.Id)],
            unlocked_slots = [.. tasks.Slots.Where(slot => slot.Done && slot.Renewal == 0).Select(slot => slot.Id)],
            opened_slots = tasks.Claimed,
            rewards_road = tasks.Road,
            opened_rewards = tasks.Gifts,
        };
    }

    public void Complete(Player player, string slot) => Find(player, slot).Done = true;

    public Reward Claim(Player player, string id, long now)
    {
        var slot = Find(player, id);
        if (!slot.Done || slot.Renewal != 0) throw new Refusal($"{id} has nothing to claim");
        if (Medals(player) >= Road(player).Keys.Max()) throw new Refusal("the last gift of the road comes first");
        slot.Renewal = Periods.NextMidnight(now);
        player.Tasks.Claimed.Add(id);
        return rewards.Give(player, content.Config.Agendas[slot.Task].Reward, id);
    }

    public Reward ClaimGift(Player player, int medals)
    {
        var tasks = player.Tasks;
        var road = Road(player);
        var isLast = medals == road.Keys.Max();
        if (!road.TryGetValue(medals, out var gift) || medals > Medals(player) || tasks.Gifts.Contains(medals)
            || isLast && tasks.Gifts.Count < road.Count - 1)
            throw new Refusal($"the gift for {medals} medals can't be claimed");
        tasks.Gifts.Add(medals);
        if (isLast)
        {
            tasks.Slots.RemoveAll(slot => slot.Renewal != 0);
            tasks.Claimed.Clear();
            tasks.Gifts.Clear();
            var roads = content.Config.AgendasRewards;
            tasks.Road = roads.GetAt((roads.IndexOf(tasks.Road) + 1) % roads.Count).Key;
        }
        return rewards.Give(player, gift);
    }

    void Renew(Player player, long now)
    {
        var done = player.Missions.Values.Where(mission => mission.completed).Select(mission => mission.ID).ToList();
        if (!TaskRules.AreOpen(done)) return;
        var tasks = player.Tasks;
        // Later versions of the game may have other tasks.
        tasks.Slots.RemoveAll(slot => !content.Config.Agendas.ContainsKey(slot.Task));
        tasks.Claimed.RemoveAll(id => !content.Config.Agendas.ContainsKey(TaskRules.TaskOf(id)));
        if (!content.Config.AgendasRewards.ContainsKey(tasks.Road)) tasks.Road = content.Config.AgendasRewards.GetAt(0).Key;
        for (var i = 0; i < SlotCount; i++)
        {
            var isFree = i >= tasks.Slots.Count;
            if (!isFree && !IsDue(tasks.Slots[i], now)) continue;
            var others = tasks.Slots.Where((_, index) => index != i).Select(slot => slot.Task).ToList();
            var possible = content.Config.Agendas
                .Where(task => player.Missions.ContainsKey(task.Value.MissionId) && !others.Contains(task.Key)).ToList();
            if (possible.Count == 0) break;
            var task = new DailyTask { Id = $"{possible[random.Next(possible.Count)].Key}:{++tasks.Given}" };
            if (isFree) tasks.Slots.Add(task);
            else tasks.Slots[i] = task;
        }
    }

    OrderedDictionary<int, string> Road(Player player) =>
        content.Config.AgendasRewards.GetValueOrDefault(player.Tasks.Road) ?? throw new Refusal("there are no tasks yet");

    int Medals(Player player) => player.Tasks.Claimed.Sum(id => content.Config.Agendas[TaskRules.TaskOf(id)].Medals);

    static bool IsDue(DailyTask slot, long now) => slot.Renewal != 0 && Periods.IsOver(Periods.Day(slot.Renewal) - 1, days: 1, now);

    static DailyTask Find(Player player, string id) =>
        player.Tasks.Slots.Find(slot => slot.Id == id) ?? throw new Refusal($"there is no task {id}");
}
