-- Lamp-Boy on Call
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE
s.isPartner = aux.CanSummon(function(m) return m:IsCode(49036338) end)

function s.possible(e, p) return Duel.CountCards(p, LOCATION_MZONE) == 0 and aux.CanSummonSelf(e) and Duel.Has(s.isPartner, p, PLACES) end

function s.operation(e, p)
  if not e:IsRelated(e:GetHandler()) then return end
  local pair = Group.Of(e:GetHandler()):Add(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isPartner, PLACES, 0))
  if #pair < 2 or Duel.SpecialSummon(pair, p) == 0 then return end
  for m in pair:Each() do aux.AtEndPhase(m, function() Duel.Banish(m) end, aux.OwnPhase(PHASE_END)) end
  aux.NegateAndDestroy()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE | CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = aux.AnswersOpponent(aux.IsMonsterEffect), possible = s.possible, operation = s.operation,
  })
end
