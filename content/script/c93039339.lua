-- Storm That Comes for the Proud
local s, id = GetID()

function s.isProud(m) return m:IsFaceup() and m:IsType(TYPES_EXTRA_DECK) end
function s.isFromTheirExtra(m, _, p) return m:IsSummonPlayer(1 - p) and m:IsPreviousLocation(LOCATION_EXTRA) end

function s.isStrongest(m)
  return not m:IsCode(id) and not m:IsToken() and Duel.Find(Card.IsFaceup, m:GetControler(), LOCATION_MZONE):Highest(Card.GetAttack):Contains(m)
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 12, 2)
  c:EnableReviveLimit()
  local summonsByTurn = {}
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_EXTRA, filter = s.isFromTheirExtra,
    operation = function(e, p)
      local turn = Duel.GetTurn()
      summonsByTurn[turn] = (summonsByTurn[turn] or 0) + #e:GetEventCards():Filter(s.isFromTheirExtra, e, p)
    end,
  })
  local function wasProvoked() return math.max(summonsByTurn[Duel.GetTurn()] or 0, summonsByTurn[Duel.GetTurn() - 1] or 0) >= 2 end
  aux.AddXyzOverlay(c, s.isStrongest, {condition = aux.OR(wasProvoked, aux.Exists(s.isProud, 0, LOCATION_MZONE, 2))})
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_HAND, cost = aux.DetachCost(1), possible = aux.Exists(nil, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_MZONE)) end,
  })
end
