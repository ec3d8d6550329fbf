-- Voltwyrm Weather Front
local s = GetID()

local fuse = aux.MaterialSummon{
  kind = REASON_FUSION, monster = aux.IsThunder, own = LOCATION_MZONE | LOCATION_GRAVE | LOCATION_REMOVED, to = LOCATION_DECK,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{count = 1, countsNegated = true, key = 1, category = fuse.category, possible = fuse.can, operation = fuse.act})
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf, condition = function() return c:GetTurnID() ~= Duel.GetTurn() end,
  }, aux.Searches(aux.IsThunderOrDragon)))
end
