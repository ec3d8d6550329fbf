-- Steward of the Two Stones
local s, id = GetID()

function s.isPendulum(m) return m:IsType(TYPE_PENDULUM) end

function s.isWaiting(m) return m:IsFaceup() and not m:IsType(TYPES_EXTRA_DECK) end

-- A scale can take itself back.
function s.isPrice(card, e, p) return card:IsFaceup() and Duel.Suppose(card, LOCATION_GRAVE, aux.Exists(s.isWaiting, LOCATION_EXTRA), e, p) end

function s.exchange(e, p)
  if Duel.Destroy(e:GetTargets()) > 0 then aux.Search(p, s.isWaiting, LOCATION_EXTRA) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isPendulum, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), desc = TEXT_ALWAYS_ASK, category = CATEGORY_FROM_DECK,
    possible = aux.Exists(s.isPendulum, LOCATION_DECK), operation = function(_, p) aux.SendFromDeckToExtra(p, s.isPendulum, aux.Stringid(id, 3)) end,
  })
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, operation = s.exchange,
  }, aux.Destroys(s.isPrice, LOCATION_SZONE, 0)))
end
