-- Dragon in the Prompt Box
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1}, aux.Negates(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_BATTLE_DAMAGE, canMiss = true, range = LOCATION_MZONE, desc = TEXT_ALWAYS_ASK, condition = aux.HasHurt,
  }, aux.Summons(function(m) return m:IsTuner() end, LOCATION_DECK | LOCATION_GRAVE)))
end
