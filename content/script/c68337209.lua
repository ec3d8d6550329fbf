-- Quirlish Board
local s, id = GetID()

local PLACES = LOCATION_DECK | LOCATION_HAND | LOCATION_GRAVE

function s.filter(c) return c:IsSetCard(0x1BF) and c:IsAbleToRemove() end
function s.isQueen(m) return m:IsSetCard(0x1BF) and m:IsType(TYPE_LINK) end

function s.operation(_, p)
  if Duel.Has(s.filter, p, PLACES) and Duel.SelectYesNo(p, aux.Stringid(id, 1)) then aux.BanishOwn(p, s.filter, PLACES) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE, operation = s.operation})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = s.isQueen, value = 500})
end
