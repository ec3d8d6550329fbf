-- Ironronin Coal Scuttle
local s, id = GetID()

function s.isSmall(m) return aux.IsSmallIronronin(m) and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = aux.AND(aux.HasNoMonsters, aux.Exists(nil, 0, LOCATION_MZONE))})
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.Summons(s.isSmall, LOCATION_HAND | LOCATION_GRAVE)))
end
