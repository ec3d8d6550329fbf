-- Loose Page of Charms
local s = GetID()

function s.isWard(card) return (card:IsCode(87769556) or card:IsCode(13758665)) and card:IsSSetable() end
function s.isSmall(m) return m:IsRace(RACE_SPELL_CASTER) and m:IsLevelBelow(3) end

function s.place(_, p)
  for ward in Duel.Select(SELECT_TO_FIELD, p, s.isWard, LOCATION_DECK, 0):Each() do Duel.PlaceSpell(ward) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 1}, aux.Revives(s.isSmall)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, desc = 2, count = 1, key = 2, category = CATEGORY_FROM_DECK, condition = function() return c:IsPreviousLocation(LOCATION_HAND) end,
    possible = aux.Exists(s.isWard, LOCATION_DECK), operation = s.place,
  })
end
