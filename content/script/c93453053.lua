-- Quirlish Touch-Move
local s, id = GetID()

local KINDS = TYPE_MONSTER | TYPE_SPELL | TYPE_TRAP
local PLACES = LOCATION_HAND | LOCATION_MZONE

function s.isPiece(m) return m:IsSetCard(0x1BF) and m:IsMonster() and (m:IsLocation(LOCATION_HAND) or m:IsFaceup()) and m:IsAbleToRemove() end
function s.isLike(card) return function(other) return other:IsSetCard(0x1BF) and other:IsType(card:GetType() & KINDS) end end

function s.canTrade(card)
  return card:IsSetCard(0x1BF) and card:IsAbleToRemove() and Duel.Has(aux.CanSearch(s.isLike(card)), card:GetControler(), LOCATION_DECK)
end

function s.negate(e, p)
  if not aux.BanishOwn(p, s.isPiece, PLACES) then return end
  aux.Change(e:GetTargets(), EFFECT_NEGATED)
end

function s.trade(_, p)
  local traded = aux.BanishOwn(p, s.canTrade, LOCATION_GRAVE)
  if traded then aux.Search(p, s.isLike(traded)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_NEGATE | CATEGORY_BANISH, possible = aux.Exists(s.isPiece, PLACES),
    target = aux.Target(aux.CanBeNegated, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE), operation = s.negate,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, desc = 1, count = 1, key = 2, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK | CATEGORY_BANISH | CATEGORY_FROM_GRAVE,
    possible = aux.Exists(s.canTrade, LOCATION_GRAVE), operation = s.trade,
  })
end
